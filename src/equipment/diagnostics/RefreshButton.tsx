/*
 * Runs the given `refresh` through `useTask` and shows the button as loading for as long as that
 * task is running.
 */
import { t } from '@/core/texts/i18n';
import { SizeProps } from '@/ui/buttons/Button';
import { useTask } from '@/ui/helpers/useTask';
import { BoardButton } from '../board/BoardButton';

/** Reads values anew from a running furnace. */
export function RefreshButton({ refresh }: { refresh: () => Promise<void> }) {
  const { isRunning, run } = useTask();
  return (
    <BoardButton
      label={t('orbis.customerDetails.refresh')}
      size={SizeProps.small}
      loading={isRunning}
      onPress={() => run(refresh)}
    />
  );
}
