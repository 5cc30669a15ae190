import { SummaryItem } from '@/ui/layout/SummaryItem';

type Props = { label: string; value: string | undefined; onEdit?: () => void };

/** A value that the thermostat didn't give shows as the error picture, and can't be edited. */
export const SettingRow = ({ label, value, onEdit }: Props) => (
  <SummaryItem
    label={label}
    value={value}
    isImage={value === undefined}
    imageUrl={require('@/shared/assets/images/common/settingsError.png')}
    alwaysViewOnlyConfig={!onEdit || value === undefined}
    isEdit
    handleEditClick={onEdit}
  />
);
