/*
 * Heading with the product's name; a missing or empty name gets a placeholder.
 */
import { t } from '@/core/texts/i18n';
import { Text } from '@/ui/Text';

export const ProductName = ({ name }: { name: string | undefined }) => (
  <Text role="heading" size="h2" face="bold">
    {name || t('orbis.emptyState.emptyBusinessUnit')}
  </Text>
);
