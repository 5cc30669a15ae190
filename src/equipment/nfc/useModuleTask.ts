import { useTask } from '@/ui/helpers/useTask';

/** Runs a screen's work over the indoor module, one at a time. After a failure everything stays as it was. */
export function useModuleTask() {
  const { isRunning, run } = useTask();
  return { isRunning, run: (task: () => Promise<void>) => run(task).catch(() => undefined) };
}
