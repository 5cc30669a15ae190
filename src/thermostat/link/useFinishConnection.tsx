/*
 * One READ decides where the user goes next: it asks the connected thermostat for its system type,
 * together with the paths that the store keeps as half applied for that serial number. The verdict
 * goes into local state, which opens the dialog, and the dialog's button clears that state and
 * navigates. A lost connection clears it as well, so the dialog doesn't outlive the link.
 */
import { useCallback, useState } from 'react';
import { bleCommand, systemType } from '@/core/constants/enums';
import { ThermostatRoutes } from '@/core/navigation/routes';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { dispatch, getState } from '@/core/store/storeAccess';
import { t } from '@/core/texts/i18n';
import { ModalType, StatusModal } from '@/ui/dialogs/StatusModal';
import { setHalfApplied } from '../halfAppliedSlice';
import { getThermostatConnectedPeripheralSelector } from '../thermostatSlice';
import type { ReadResult } from './commandResult';
import { connectedSerialNumber } from './runningStages';
import { sendWhenFree } from './sendWhenFree';

const systemTypePath = 'zones/0/system_type';

const holds = (held: ReadResult<string>, applied: Record<string, string>) =>
  Object.entries(applied).every(([path, value]) => held[path] === value);

/**
 * The end of both roads to a thermostat. `finish` finds out whether it is set up to the end, and rejects when it doesn't
 * answer; `successDialog` then leads to its summary or to its set-up.
 */
export function useFinishConnection() {
  const navigation = useAppNavigation();
  const isConnected = useAppSelector(getThermostatConnectedPeripheralSelector) !== null;
  const [thermostat, setThermostat] = useState<{ isSetUp: boolean }>();
  // Set while rendering, so React renders again at once with the dialog closed; the check of
  // `thermostat` keeps this from looping.
  if (thermostat && !isConnected) setThermostat(undefined);

  const finish = useCallback(async () => {
    const serialNumber = connectedSerialNumber();
    const applied = getState().halfApplied[serialNumber];
    // Without a half-applied record the spreads add nothing, and only the system type is read.
    const paths = Object.keys({ [systemTypePath]: '', ...applied?.equipment, ...applied?.others });
    const held = await sendWhenFree({ method: bleCommand.READ, params: paths });
    // Half applied means that all equipment values stand but at least one of the others differs.
    // Empty `others` never count, since `every` is true for an empty list.
    const isHalfApplied = applied !== undefined && holds(held, applied.equipment) && !holds(held, applied.others);
    if (applied && !isHalfApplied) dispatch(setHalfApplied({ serialNumber }));
    setThermostat({ isSetUp: held[systemTypePath] !== systemType.NONE && !isHalfApplied });
  }, []);

  function goOn() {
    setThermostat(undefined);
    if (thermostat?.isSetUp)
      navigation.navigate(ThermostatRoutes.ThermostatSummary, { isFromDeviceConfirmation: true });
    else navigation.navigate(ThermostatRoutes.SystemSetup);
  }

  const successDialog = (
    <StatusModal
      isVisible={thermostat !== undefined}
      waits
      modalType={ModalType.success}
      message={t('thermostat.connectionInstructions.connectionSuccess')}
      actions={{ primary: { label: t('thermostat.continue'), action: goOn } }}
    />
  );

  return { finish, successDialog };
}
