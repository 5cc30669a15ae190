import { useState } from 'react';
import { t } from '../../app/texts/i18n';
import { Button, SizeProps } from '../../ui/buttons/Button';

/** Reads values anew over the indoor module. After a failure the old ones stay. */
export function RefreshButton({ refresh }: { refresh: () => Promise<void> }) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  return (
    <Button
      label={t('orbis.customerDetails.refresh')}
      size={SizeProps.small}
      loading={isRefreshing}
      disabled={isRefreshing}
      onPress={async () => {
        setIsRefreshing(true);
        await refresh().catch(() => undefined);
        setIsRefreshing(false);
      }}
    />
  );
}
