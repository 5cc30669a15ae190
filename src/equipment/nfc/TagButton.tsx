import type { ComponentProps } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { Button } from '@/ui/buttons/Button';
import { getNfcIsConnectDisabledSelector } from '../board/boardSelectors';

/** A button that starts a session with a board's tag. It waits while another one is being opened. */
export function TagButton({ disabled = false, ...props }: ComponentProps<typeof Button>) {
  const isConnecting = useAppSelector(getNfcIsConnectDisabledSelector);
  return <Button {...props} disabled={disabled || isConnecting} />;
}
