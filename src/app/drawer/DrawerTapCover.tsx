import { useState } from 'react';
import { useCurrentRoute } from '@/core/navigation/navigate';
import { ShopMarloRoutes } from '@/core/navigation/routes';
import { TapCover } from '@/ui/dialogs/DialogLayer';

/** The drawer's move, and a moment more. */
const coverTime = 550;

/**
 * "Sign Out" slides to where the menu button was, and a screen's back arrow lies beneath the drawer's cross. That of the
 * cart stands where the next screen has its menu button.
 */
export function DrawerTapCover({ status }: { status: 'open' | 'closed' }) {
  const view = useCurrentRoute() === ShopMarloRoutes.CartDetails ? 'cart' : status;
  const [first] = useState(view);
  const [hasMoved, setHasMoved] = useState(false);
  if (view !== first && !hasMoved) setHasMoved(true);
  return hasMoved && view !== 'cart' && <TapCover key={view} duration={coverTime} />;
}
