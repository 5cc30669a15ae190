/*
 * Shows the shop's screens in a build with the shop; only the product needs params.
 */
import type { Scenes } from '../../tools/scenes.ts';
import { blowerMotor, withShop } from '../steps/shop.ts';

export const scenes: Scenes = {
  ShopMarlo: withShop,
  ShopMarloProducts: withShop,
  ProductDetails: { ...withShop, params: blowerMotor },
  CartDetails: withShop,
};
