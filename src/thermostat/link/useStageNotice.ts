import { useEffect } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch } from '@/core/store/storeAccess';
import { tellThatEquipmentMayRun } from '@/core/tellThatEquipmentMayRun';
import { changeRunningStage } from '../thermostatSlice';
import { connectedSerialNumber } from './runningStages';
import { leaveStage } from './stageTest';

/**
 * Tells whoever has left a running stage behind, until he has read it or the thermostat has ended the stage after all.
 * Gives whether there is such news.
 */
export function useStageNotice() {
  const stages = useAppSelector(({ thermostat }) => thermostat.runningStages);
  const [serialNumber, stage] = Object.entries(stages).find(([, { isNews }]) => isNews) ?? [];

  // Also for the same stage anew, when trying again has failed.
  useEffect(() => {
    if (!serialNumber || !stage) return;
    const isConnected = serialNumber === connectedSerialNumber();
    return tellThatEquipmentMayRun(isConnected ? () => void leaveStage(serialNumber) : 'reconnect', () =>
      dispatch(changeRunningStage({ serialNumber, isNews: false })),
    );
  }, [serialNumber, stage]);

  return stage !== undefined;
}
