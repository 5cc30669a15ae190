import { type ScreenGroup, stackScreen } from '@/core/navigation/mainStack';
import { NFCRoutes } from '@/core/navigation/routes';
import { screenOptions } from '@/core/navigation/screenOptions';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { getNfcIsReplaceControlBoardFlowSelector } from './board/boardSelectors';
import { ConnectionHub } from './ConnectionHub';
import { Diagnostics } from './diagnostics/Diagnostics';
import { Faults } from './diagnostics/Faults';
import { SelfTest } from './diagnostics/SelfTest';
import { ContinuousFanAirFlowSettings } from './installer/ContinuousFanAirFlowSettings';
import { InstallerSetup } from './installer/InstallerSetup';
import { ShareNfcConfig } from './installer/report/ShareNfcConfig';
import { SuccessScreen } from './installer/SuccessScreen';
import { SummaryOfChanges } from './installer/SummaryOfChanges';
import { LeaveFlowButton } from './LeaveFlowButton';
import { ConnectToBoard } from './nfc/ConnectToBoard';
import { NfcConnectMenu } from './nfc/NfcConnectMenu';
import { NfcTroubleshooting } from './nfc/NfcTroubleshooting';

/** A board that is being prepared has no configuration to share yet. */
const ShareUnlessReplacing = () => {
  const isReplacing = useAppSelector(getNfcIsReplaceControlBoardFlowSelector);
  return isReplacing ? null : <ShareNfcConfig />;
};

const nothing = () => null;
const leaveFlow = () => <LeaveFlowButton />;
const share = () => <ShareNfcConfig />;
const shareUnlessReplacing = () => <ShareUnlessReplacing />;

/** Screens without a title show the furnace's model and serial number instead. */
export function NfcStackScreens({ navigation }: ScreenGroup) {
  const standard = screenOptions(navigation);
  return [
    stackScreen(NFCRoutes.Diagnostics, () => Diagnostics, {
      ...standard,
      title: t('nfc.connectMenu.diagnostics'),
      headerLeft: leaveFlow,
      headerRight: share,
    }),
    stackScreen(NFCRoutes.TroubleshootUI, () => NfcTroubleshooting, {
      ...standard,
      title: t('screens.troubleshootUI'),
    }),
    stackScreen(NFCRoutes.ContinuousFanAirFlowSettings, () => ContinuousFanAirFlowSettings, {
      ...standard,
      title: t('screens.continuousFanAirFlowSettings'),
      headerRight: shareUnlessReplacing,
    }),
    stackScreen(NFCRoutes.InstallerSetup, () => InstallerSetup, {
      ...standard,
      headerLeft: leaveFlow,
      headerRight: shareUnlessReplacing,
    }),
    stackScreen(NFCRoutes.SummaryOfChanges, () => SummaryOfChanges, { ...standard, headerRight: nothing }),
    stackScreen(NFCRoutes.NfcConnectMenu, () => NfcConnectMenu, { ...standard, title: t('screens.nfcConnectMenu') }),
    // Phones draw an arrow of their own unless told otherwise.
    stackScreen(NFCRoutes.NfcSuccessScreen, () => SuccessScreen, {
      ...standard,
      headerLeft: nothing,
      headerBackVisible: false,
      headerRight: share,
    }),
    stackScreen(NFCRoutes.ConnectToEquipment, () => ConnectToBoard, {
      ...standard,
      title: t('screens.connectToEquipment'),
    }),
    stackScreen(NFCRoutes.ConnectToEquipmentHome, () => ConnectionHub, {
      ...standard,
      title: t('screens.nfcConnectMenu'),
    }),
    stackScreen(NFCRoutes.NFCFaults, () => Faults, { ...standard, title: t('screens.nfcFaults') }),
    stackScreen(NFCRoutes.SelfTest, () => SelfTest, { ...standard, title: t('screens.selfTest') }),
  ];
}
