import type { ImageSourcePropType } from 'react-native';
import { getAppName } from '@/core/configuration/config';

type BrandPictures = {
  /** Stands on the welcome screen. Without one, a picture fills that screen. */
  logo?: ImageSourcePropType;
  createAccountIllustration: ImageSourcePropType;
  /** The logo's size in spacing units, where it isn't the usual one. */
  width?: number;
  height?: number;
};

const zul: BrandPictures = {
  createAccountIllustration: require('@/shared/assets/images/zul/createAccountIllustration.png'),
};

const pictures = new Map<string | undefined, BrandPictures>([
  [
    'ostrel',
    {
      logo: require('@/shared/assets/images/ostrel/OstrelLogo.png'),
      createAccountIllustration: require('@/shared/assets/images/ostrel/createAccountIllustration.png'),
    },
  ],
  [
    'velmora',
    {
      logo: require('@/shared/assets/images/velmora/VelmoraLogo.png'),
      createAccountIllustration: require('@/shared/assets/images/velmora/createAccountIllustration.png'),
    },
  ],
  [
    'daxo',
    {
      logo: require('@/shared/assets/images/daxo/DaxoLogo.png'),
      createAccountIllustration: require('@/shared/assets/images/daxo/createAccountIllustration.png'),
      width: 28,
      height: 6,
    },
  ],
]);

/** Logo and illustration in the brand of this build. */
export const brandPictures = pictures.get(getAppName()) ?? zul;
