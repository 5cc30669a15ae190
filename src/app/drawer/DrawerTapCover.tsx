import { useState } from 'react';
import { TapCover } from '@/ui/dialogs/DialogLayer';

/** The drawer's move, and a moment more. */
const coverTime = 550;

/** "Sign Out" slides to where the menu button was, and a screen's back arrow lies beneath the drawer's cross. */
export function DrawerTapCover({ status }: { status: 'open' | 'closed' }) {
  const [hasMoved, setHasMoved] = useState(false);
  if (status === 'open' && !hasMoved) setHasMoved(true);
  return hasMoved && <TapCover key={status} duration={coverTime} />;
}
