import type { Phone } from '../../tools/phone.ts';

export const withShop = { features: 'demo,shopMarlo' };

export const blowerMotor = { id: 'gid://shopify/Product/7006' };

/** Starts a build with the shop and opens its tab. */
export async function openShop(phone: Phone) {
  await phone.open('activeDealer', withShop);
  await phone.tap('Parts Shop');
  await phone.see('Shop by Categories').waitFor();
}

/** Scrolls down the product list, whose rows are drawn as they come near. */
export async function scrollTo(phone: Phone, text: string) {
  while (!(await phone.see(text).isVisible())) {
    await phone.byId('productCard').last().scrollIntoViewIfNeeded();
    await phone.still();
  }
}

/** Enlarges the picture of the open product with a double tap. Gives the picture. */
export async function enlargePicture(phone: Phone) {
  await phone.tap(phone.labelled('Enlarge the picture'));
  const picture = phone.byId('imageView');
  await phone.still();
  await phone.doubleTap(picture);
  await phone.still();
  return picture;
}

export async function dragPicture({ page }: Phone) {
  await page.mouse.move(200, 420);
  await page.mouse.down();
  await page.mouse.move(290, 480, { steps: 30 });
  await page.mouse.up();
}
