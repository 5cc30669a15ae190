/*
 * Chooses between two requests by the system type and draws the matching cards inside one common
 * page. Heading, loading state and retry are shared, whereas each kind of record has its own card.
 * The humidity record yields three cards, for home, away and vacation, and the set points yield a
 * single one.
 */
import { View } from 'react-native';
import { constants } from '@/core/constants';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { useGetSystemTypes } from '@/server/connectedSystems/systemTypes';
import { FailureNote } from '@/ui/layout/FailureNote';
import { useGetLastUpdatedTimeStampWallControl } from '../../lastUpdate';
import { useCatalogEntry } from '../../useCatalogEntry';
import { ReadingPage } from '../reading/ReadingPage';
import { useReading } from '../reading/useReading';
import { useWeekProfiles } from '../reading/useWeekProfiles';
import { ComfortProfileCard } from './ProfileCard';
import { ComfortProfileCardForELT } from './SetPointCard';

/** What the homeowner has set: temperatures on an entry-level thermostat, humidity and ventilation on the others. */
export function ComfortProfile() {
  const wallControl = useAppSelector(getOrbisWallControlSelector);
  const id = wallControl.serialNo;
  const { isELT } = useGetSystemTypes(wallControl.systemType);
  // `type` stands after the spread, so it replaces one in the record. On an entry-level control
  // the name is not shown itself: if there is one, the heading is the general word for a
  // thermostat.
  const { productName } = useCatalogEntry({ ...wallControl, type: constants.WALL_CONTROL_TYPE });
  const lastUpdate = useGetLastUpdatedTimeStampWallControl(id);
  // Hooks must run in the same order in each render, so both are called. The one that does not fit
  // gets an empty id or `undefined` in place of its variables, and `isLoading` and `retry` are
  // read from the other. All these choices must rest on the same `isELT`.
  const setPoints = useWeekProfiles(isELT ? id : '');
  const humidity = useReading(orbisQueries.queryWallControlHumidAndVentBySerialNo, isELT ? undefined : { id });
  const { isLoading, retry } = isELT ? setPoints : humidity;

  return (
    <ReadingPage
      heading={isELT && productName ? t('orbis.emptyState.thermostat') : productName}
      note={isELT ? lastUpdate : undefined}
      isLoading={isLoading}
    >
      {retry && <FailureNote onRetry={retry} />}
      {setPoints.record && (
        <ComfortProfileCardForELT profileData={setPoints.record} temperatureText={setPoints.temperatureText} />
      )}
      {humidity.record && (
        <View>
          <ComfortProfileCard title={t('orbis.comfortProfile.header')} profileData={humidity.record.home} />
          <ComfortProfileCard title={t('orbis.comfortProfile.awayTitle')} profileData={humidity.record.away} />
          <ComfortProfileCard title={t('orbis.comfortProfile.vacationTitle')} profileData={humidity.record.vacation} />
        </View>
      )}
    </ReadingPage>
  );
}
