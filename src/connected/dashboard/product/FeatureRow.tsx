import { t } from '@/core/texts/i18n';
import { Icon, type IconName } from '@/ui/Icon';
import { ListItem } from '@/ui/layout/ListItem';

type Props = { title: string; icon: IconName; isShared: boolean; onPress: () => void };

/** What the homeowner doesn't share stays listed, and says so. */
export const FeatureRow = ({ title, icon, isShared, onPress }: Props) => (
  <ListItem
    title={title}
    icon={<Icon name={icon} size={28} />}
    subTitle={isShared ? undefined : t('orbis.controlDetails.notEnabledMessage')}
    onPress={onPress}
  />
);
