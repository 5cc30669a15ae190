/*
 * Draws a card for each zone to show, pairing the zone's conditions with its zoning record by
 * name. The serial number from the store selects both the zoning records and the time of the last
 * update. The configuration settles how many zones are listed, and the count in turn decides
 * whether the cards are numbered.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import {
  getOrbisWallControlSelector,
  getOrbisWallControlZoningBySerialNoSelector,
  selectedConditions,
} from '@/server/connectedSystems/selectors';
import { FailureNote } from '@/ui/layout/FailureNote';
import { testConstants } from '@/ui/testConstants';
import { useGetLastUpdatedTimeStampWallControl } from '../../lastUpdate';
import { ReadingPage } from '../reading/ReadingPage';
import { useWallControlConfig } from '../reading/useWallControlConfig';
import { ZoneCard } from './ZoneCard';
import { getZonesToShow, zoningOf } from './zoneSchedule';

/** The week's program, zone by zone, as the customer's screen has loaded it. It only asks whether the system is zoned. */
export function SystemCondition({ route: { params } }: ScreenProps<typeof OrbisRoutes.SystemCondition>) {
  const { serialNo } = useAppSelector(getOrbisWallControlSelector);
  const conditions = useAppSelector(selectedConditions);
  const zoning = useAppSelector(getOrbisWallControlZoningBySerialNoSelector(serialNo));
  const lastUpdate = useGetLastUpdatedTimeStampWallControl(serialNo);
  const { record: config, isLoading, retry } = useWallControlConfig();
  // Without a configuration, be it still loading or failed, `zoningEnabled` is undefined and the
  // list is cut to its first zone. Without conditions it is empty, so `zones.length` and
  // `zones.map` below need no check.
  const zones = getZonesToShow(config?.zoningEnabled, conditions?.zones);

  return (
    <ReadingPage heading={params.equipmentName} note={lastUpdate} isLoading={isLoading} hasPattern>
      {retry && <FailureNote onRetry={retry} />}
      <View testID={zones.length === 1 ? testConstants.SINGLE_SYSTEM_FLATLIST : undefined}>
        {zones.map((zone, index) => (
          <ZoneCard
            key={index}
            zone={zone}
            zoning={zoningOf(zone, zoning)}
            statusLocalTime={conditions?.statusLocalTime ?? null}
            number={zones.length > 1 ? index + 1 : undefined}
          />
        ))}
      </View>
    </ReadingPage>
  );
}
