/*
 * Offers the brands' Lottie animations in two ways: as a map by asset name, which joins the shared
 * constants, and through a function that chooses by brand key. Both hand out the same imported
 * objects.
 */
import daxo from '@/shared/assets/images/daxo/DAXO_LOTTIE.json';
import ostrel from '@/shared/assets/images/ostrel/OSTREL_LOTTIE.json';
import velmora from '@/shared/assets/images/velmora/VELMORA_LOTTIE.json';
import zul from '@/shared/assets/images/zul/FIRSTAPP_LOTTIE.json';
import { accountConstants } from './accountConstants';

const { BRANDS } = accountConstants;

/** How to hold the phone to a control board, in each brand's colours. */
export const brandAnimations = {
  LOTTIE_ANIMATION_URL: {
    VELMORA_LOTTIE: velmora,
    OSTREL_LOTTIE: ostrel,
    FIRSTAPP_LOTTIE: zul,
    DAXO_LOTTIE: daxo,
  },
};

export function brandAnimation(brand: string | undefined) {
  if (brand === BRANDS.OSTREL) return ostrel;
  if (brand === BRANDS.VELMORA) return velmora;
  if (brand === BRANDS.DAXO) return daxo;
  // Also the answer for an undefined or unknown brand.
  return zul;
}
