/*
 * Keeps the shop customer's id and the cart's id in the Redux store, with a setter and a selector
 * for each.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/rootState';

export type ShopMarloState = { customerId?: string; cart?: { cartId: string } };

export const initialState: ShopMarloState = {};

/** The shop customer that the user is signed in as, and the cart. */
export const shopMarloSlice = createSlice({
  name: 'shopMarlo',
  initialState,
  reducers: {
    // An undefined payload clears the id. The cart stays as it is.
    setCustomerId: (state, { payload }: PayloadAction<ShopMarloState['customerId']>) => {
      state.customerId = payload;
    },
    setCart: (state, { payload }: PayloadAction<ShopMarloState['cart']>) => {
      state.cart = payload;
    },
  },
});

export const { setCart, setCustomerId } = shopMarloSlice.actions;

/**
 * Both selectors rely on the slice being mounted under the key `shopMarlo`.
 */
export const selectShopMarloCustomerId = (state: RootState) => state.shopMarlo.customerId;
export const selectShopMarloCart = (state: RootState) => state.shopMarlo.cart;
