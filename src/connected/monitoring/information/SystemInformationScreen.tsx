/*
 * The route's equipment type picks a query together with the rows that fit its record, the query
 * is asked for the selected wall control's serial number, and the answer becomes a card of labels
 * and values. Query and rows are chosen in one place because the keys in the rows have to match
 * the fields of that query's record. While the request runs the card is left out; afterwards it
 * holds either the rows or a note in their stead.
 */
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { BlockTitle, Card, Divider } from '../../cardParts';
import { type KeyListItem, StatusInfoCard } from '../reading/LabelValueCard';
import { NoData, ReadingPage } from '../reading/ReadingPage';
import { type ReadingDocument, useReading } from '../reading/useReading';
import { indoorRows, outdoorRows, wallControlRows } from './systemInformationRows';

const { WALL_CONTROL_TYPE, INDOOR_TYPE, OUTDOOR_TYPE } = constants;

/**
 * The first zone board's fields are spread over the record's own for display, so where both have a
 * `serialNo` the board's is shown. A null or empty list adds nothing.
 */
type Facts = Record<string, unknown> & { zoneBoards?: object[] | null };

function sourceOf(type: string): [ReadingDocument<Facts, { id: string }>, KeyListItem[]?] {
  if (type === WALL_CONTROL_TYPE) return [orbisQueries.queryWallControlSystemInfoBySerialNo, wallControlRows];
  if (type === INDOOR_TYPE) return [orbisQueries.queryIduInfoBySerialNo, indoorRows];
  // A type that is none of the three gets the outdoor document but no rows, which only gives the
  // hook something to hold: nothing is asked with it.
  return [orbisQueries.queryOduInfoBySerialNo, type === OUTDOOR_TYPE ? outdoorRows : undefined];
}

/** What is fitted to a product. Of a wall control's zone boards only the first is named. */
export function SystemInformation({ route: { params } }: ScreenProps<typeof OrbisRoutes.SystemInformation>) {
  const { serialNo: id } = useAppSelector(getOrbisWallControlSelector);
  const [document, rows] = sourceOf(params.type);
  // Without rows the variables are undefined, `useReading` skips the request, and the card ends at
  // `NoData`.
  const { record, ...request } = useReading(document, rows && { id });
  const title = params.type === WALL_CONTROL_TYPE ? 'systeminfo' : 'equipmentinfo';

  return (
    <ReadingPage heading={params.productName} isLoading={request.isLoading}>
      {!request.isLoading && (
        <Card>
          <BlockTitle title={t(`orbis.controlDetails.${title}`)} />
          <Divider />
          {record && rows ? (
            <StatusInfoCard
              itemList={rows}
              itemValue={{ ...record, ...record.zoneBoards?.[0] }}
              subheadingLabel={t('orbis.comfortProfile.setting')}
              subheadingValue={t('orbis.comfortProfile.status')}
            />
          ) : (
            <NoData {...request} />
          )}
        </Card>
      )}
    </ReadingPage>
  );
}
