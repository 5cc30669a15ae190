import { t } from '@/core/texts/i18n';
import { Button, SizeProps } from '@/ui/buttons/Button';
import { useModuleTask } from '../nfc/useModuleTask';

/** Reads values anew over the indoor module. */
export function RefreshButton({ refresh }: { refresh: () => Promise<void> }) {
  const { isRunning, run } = useModuleTask();
  return (
    <Button
      label={t('orbis.customerDetails.refresh')}
      size={SizeProps.small}
      loading={isRunning}
      disabled={isRunning}
      onPress={() => run(refresh)}
    />
  );
}
