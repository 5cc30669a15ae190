/** The large ways on from Home. */
import { eventNames } from '@/core/analytics/eventNames';
import { logAnalyticsEvent } from '@/core/analytics/events';
import { getAppName } from '@/core/configuration/config';
import { featureConstants, isFeatureIncluded } from '@/core/configuration/features';
import { constants } from '@/core/constants';
import { navigate } from '@/core/navigation/navigate';
import { LiteratureDocsTipsRoutes, NFCRoutes, OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { useAuth } from '@/server/signIn/useAuth';
import { getUserDetailsSelector } from '@/server/user/userSlice';
import { HomeCard } from '@/ui/layout/HomeCard';

/** Why somebody can't look at customers' systems. */
export type Refusal = 'signedOut' | 'pending';

/**
 * The card only reports why it refused; what the user gets to see then is up to the parent.
 */
type CustomerCardProps = { companyType: string | null; onRefuse: (reason: Refusal) => void };

/**
 * Opens the customer search or hands a refusal to the parent. The check is made at the press and
 * not while rendering, so the card looks the same to everybody. Each press logs one event under
 * the same name, and its property tells the outcome: `notLoggedIn`, `authPending` or the company
 * type.
 */
export function ViewCustomer({ companyType, onRefuse }: CustomerCardProps) {
  const { isloggedIn } = useAuth();
  const userStatus = useAppSelector(getUserDetailsSelector)?.userStatus;

  const open = () => {
    // Being signed in is asked first: somebody whose stored status is pending but who isn't signed
    // in is refused as 'signedOut', not as 'pending'.
    if (!isloggedIn()) {
      logAnalyticsEvent(eventNames.viewCustomerSystem, { notLoggedIn: true });
      onRefuse('signedOut');
    } else if (userStatus === constants.AUTH.PENDING) {
      logAnalyticsEvent(eventNames.viewCustomerSystem, { authPending: true });
      onRefuse('pending');
    } else {
      logAnalyticsEvent(eventNames.viewCustomerSystem, { companyType });
      navigate(OrbisRoutes.CustomerSearch, { companyType });
    }
  };

  return (
    <HomeCard
      title={t('home.viewCustomerSystem.title')}
      description={t('home.viewCustomerSystem.description')}
      icon="CustomerSearch"
      onPress={open}
    />
  );
}

/**
 * Zul isn't taken out here, since `thermostatRoad` reaches its text through the default case.
 */
const { VELMORA, OSTREL, DAXO } = constants.BRANDS;
const thermostats = constants.THERMOSTAT_NAME;

/** What the brand's technicians reach. A build of an unknown brand says what Zul does. */
function thermostatRoad() {
  // Velmora, Ostrel and Zul put the name of their own thermostat into the text; the text of Daxo
  // takes none.
  switch (getAppName()) {
    case VELMORA:
      return t('home.connectEquipmentThermostat.description.velmora', { name: thermostats.VELMORA });
    case OSTREL:
      return t('home.connectEquipmentThermostat.description.ostrel', { name: thermostats.OSTREL });
    case DAXO:
      return t('home.connectEquipmentThermostat.description.daxo');
    default:
      return t('home.connectEquipmentThermostat.description.zul', { name: thermostats.ZUL });
  }
}

/**
 * Only the description depends on the build: with the `ELT_BLE` feature it is the brand's own,
 * without it a general one. The press leads to the same route either way, and unlike
 * `ViewCustomer` it doesn't ask who is signed in.
 */
export const ConnectEquipment = () => (
  <HomeCard
    title={t('home.connectEquipment.title')}
    description={
      isFeatureIncluded(featureConstants.ELT_BLE) ? thermostatRoad() : t('home.connectEquipment.description')
    }
    icon="ConnectEquipment"
    onPress={() => {
      logAnalyticsEvent(eventNames.connectedToEquipment);
      navigate(NFCRoutes.ConnectToEquipmentHome);
    }}
  />
);

/**
 * Reads nothing about the user or the build, so it looks and acts the same for guests and
 * signed-in users.
 */
export const LiteratureLookup = () => (
  <HomeCard
    title={t('home.literatureLookup.title')}
    description={t('home.literatureLookup.description')}
    icon="LiteratureLookup"
    onPress={() => {
      logAnalyticsEvent(eventNames.literatureLookUp);
      navigate(LiteratureDocsTipsRoutes.LiteratureLookup);
    }}
  />
);
