import { getAppName } from '@/core/configuration/config';
import type { productDetails } from './productDetails';

/** The family's pictures; else the model's own, and of those the ones with this build's brand if there are any. */
export function getProductImagesUtil({ images, media }: Pick<ReturnType<typeof productDetails>, 'images' | 'media'>) {
  if (images.length > 0) return images;
  const all = media?.['500x500'] ?? [];
  const ofBrand = all.filter(({ brand }) => brand && brand.toLowerCase() === getAppName());
  return (ofBrand.length > 0 ? ofBrand : all).map(({ url }) => url);
}
