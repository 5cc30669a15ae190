/*
 * Shows the counters of an indoor or an outdoor unit as rows of label and value. The route's
 * `type` chooses the query, and the serial number sent with it is that of the wall control. No
 * list of fields is kept here: each filled field of the record becomes a row, so one added to the
 * query appears by itself.
 */
import { View } from 'react-native';
import { constants } from '@/core/constants';
import type { ScreenProps } from '@/core/navigation/mainStack';
import type { OrbisRoutes } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/hooks';
import { t } from '@/core/texts/i18n';
import type { EquipmentRecord } from '@/server/connectedSystems/equipmentQueries';
import { orbisQueries } from '@/server/connectedSystems/queries';
import { getOrbisWallControlSelector } from '@/server/connectedSystems/selectors';
import { BlockTitle, Card, Divider } from '../../cardParts';
import { ColumnHeadings, LabelValueRow } from '../reading/LabelValueCard';
import { NoData, Note, ReadingPage } from '../reading/ReadingPage';
import { useReading } from '../reading/useReading';
import { isFilled, timestampText } from '../reading/wording';

/**
 * `dateTime` has one text for both kinds of unit; the other keys are looked up under the unit's
 * own branch. A key without a text is shown as it is, through `defaultValue`.
 */
const counterLabel = (key: string, isIndoor: boolean) =>
  key === 'dateTime'
    ? t('historicalData.dateTime')
    : t(`historicalData.${isIndoor ? 'iduHistorical' : 'oduHistorical'}.${key}`, { defaultValue: key });

/** A unit's counters of cycles and hours, in the order of their document. */
export function HistoricalDataScreen({ route: { params } }: ScreenProps<typeof OrbisRoutes.HistoricalData>) {
  const { serialNo: id } = useAppSelector(getOrbisWallControlSelector);
  const isIndoor = params.type === constants.INDOOR_TYPE;
  // A `type` that is neither indoor nor outdoor falls to the outdoor query but gets no variables,
  // so the outdoor counters are not requested under a wrong heading. `record` may be missing,
  // which is why the date above the rows reads it with `?.`.
  const { record, ...request } = useReading<EquipmentRecord, { id: string }>(
    isIndoor ? orbisQueries.queryIduHistoricalDataBySerialNo : orbisQueries.queryOduHistoricalDataBySerialNo,
    isIndoor || params.type === constants.OUTDOOR_TYPE ? { id } : undefined,
  );

  return (
    <ReadingPage heading={params.productName} isLoading={request.isLoading}>
      <Card>
        <BlockTitle title={t('historicalData.title')} />
        <Note text={`${t('historicalData.dateTime')} ${timestampText(record?.dateTime)}`} />
        <Divider />
        {record ? (
          <View>
            <ColumnHeadings label={t('productStatus.setting')} value={t('productStatus.status')} />
            {Object.entries(record)
              .filter(([, value]) => isFilled(value))
              .map(([key, value]) => (
                <LabelValueRow key={key} label={counterLabel(key, isIndoor)} value={String(value)} keepsCase />
              ))}
          </View>
        ) : (
          <NoData {...request} />
        )}
      </Card>
    </ReadingPage>
  );
}
