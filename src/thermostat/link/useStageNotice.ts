import { useEffect } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { tellThatEquipmentMayRun } from '@/core/tellThatEquipmentMayRun';
import { setStageNotice } from '../thermostatSlice';
import { connectedSerialNumber } from './runningStages';
import { leaveStage } from './stageTest';

/** Tells whoever has left a running stage behind. Gives whether that is still to come. */
export function useStageNotice() {
  const serialNumber = useAppSelector(({ thermostat: { runningStages } }) =>
    Object.keys(runningStages).find((each) => runningStages[each]?.notice === 'due'),
  );

  useEffect(() => {
    if (!serialNumber) return;
    dispatch(setStageNotice({ serialNumber, notice: 'given' }));
    const isConnected = serialNumber === connectedSerialNumber();
    tellThatEquipmentMayRun(isConnected ? () => void leaveStage(serialNumber) : 'reconnect');
  }, [serialNumber]);

  return serialNumber !== undefined;
}
