import type { ComponentProps } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';
import { getNfcIsConnectDisabledSelector } from './boardSelectors';

/** A button that starts work on a board. It waits while other work runs. */
export function BoardButton({ disabled = false, ...props }: ComponentProps<typeof Button>) {
  const isConnecting = useAppSelector(getNfcIsConnectDisabledSelector);
  return <Button {...props} disabled={disabled || isConnecting} />;
}
