import { MainStack, type ScreenGroup } from '@/core/navigation/mainStack';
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
const registrations = [
  {
    name: NFCRoutes.Diagnostics,
    component: Diagnostics,
    options: { title: t('nfc.connectMenu.diagnostics'), headerLeft: leaveFlow, headerRight: share },
  },
  { name: NFCRoutes.TroubleshootUI, component: NfcTroubleshooting, options: { title: t('screens.troubleshootUI') } },
  {
    name: NFCRoutes.ContinuousFanAirFlowSettings,
    component: ContinuousFanAirFlowSettings,
    options: { title: t('screens.continuousFanAirFlowSettings'), headerRight: shareUnlessReplacing },
  },
  {
    name: NFCRoutes.InstallerSetup,
    component: InstallerSetup,
    options: { headerLeft: leaveFlow, headerRight: shareUnlessReplacing },
  },
  { name: NFCRoutes.SummaryOfChanges, component: SummaryOfChanges, options: { headerRight: nothing } },
  { name: NFCRoutes.NfcConnectMenu, component: NfcConnectMenu, options: { title: t('screens.nfcConnectMenu') } },
  {
    name: NFCRoutes.NfcSuccessScreen,
    component: SuccessScreen,
    // Phones draw an arrow of their own unless told otherwise.
    options: { headerLeft: nothing, headerBackVisible: false, headerRight: share },
  },
  {
    name: NFCRoutes.ConnectToEquipment,
    component: ConnectToBoard,
    options: { title: t('screens.connectToEquipment') },
  },
  { name: NFCRoutes.ConnectToEquipmentHome, component: ConnectionHub, options: { title: t('screens.nfcConnectMenu') } },
  { name: NFCRoutes.NFCFaults, component: Faults, options: { title: t('screens.nfcFaults') } },
  { name: NFCRoutes.SelfTest, component: SelfTest, options: { title: t('screens.selfTest') } },
];

export const NfcStackScreens = ({ navigation }: ScreenGroup) =>
  registrations.map(({ name, component, options }) => (
    <MainStack.Screen
      key={name}
      name={name}
      component={component}
      options={{ ...screenOptions(navigation), ...options }}
    />
  ));
