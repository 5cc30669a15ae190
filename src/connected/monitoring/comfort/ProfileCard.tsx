/*
 * Draws one comfort profile as an accordion with a label and a value in each row. The table `rows`
 * settles which fields appear and in what order, and `valueText` words each value with the help of
 * its row. Without a profile `NoData` stands under the same headings.
 */
import texts from '@/core/texts/en.json';
import type { ComfortProfileRecord } from '@/server/connectedSystems/equipmentQueries';
import { Accordion } from '@/ui/layout/Accordion';
import { ColumnHeadings, type KeyListItem, LabelValueRow, valueText } from '../reading/LabelValueCard';
import { NoData, Note } from '../reading/ReadingPage';

const words = texts.orbis.comfortProfile;
const labels = words.displayList;

/**
 * `objectKey` must be the exact name of a field in the record. It is also the React key, so a
 * field may stand here only once. The whole row goes to `valueText`, which is how `showPercentage`
 * reaches it.
 */
const rows: KeyListItem[] = [
  { objectKey: 'humidifierMode', label: labels.humidifierMode },
  { objectKey: 'humidificationTarget', label: labels.humidTarget, showPercentage: true },
  { objectKey: 'dehumidificationTarget', label: labels.deHumidTarget, showPercentage: true },
  { objectKey: 'overcoolToDehumidify', label: labels.overCool },
  { objectKey: 'heatingVentilatorMode', label: labels.heating },
  { objectKey: 'coolingVentilatorMaxSpeed', label: labels.coolingVentilator },
];

type Props = { title: string; profileData: ComfortProfileRecord | null };

/** One profile's humidity and ventilation. Rows without a value stay, so that the cards can be compared. */
export const ComfortProfileCard = ({ title, profileData }: Props) => (
  <Accordion title={words.title} description={<Note text={title} />}>
    <ColumnHeadings label={words.setting} value={words.status} />
    {profileData ? (
      rows.map((row) => (
        <LabelValueRow key={row.objectKey} label={row.label} value={valueText(profileData[row.objectKey], row)} />
      ))
    ) : (
      <NoData />
    )}
  </Accordion>
);
