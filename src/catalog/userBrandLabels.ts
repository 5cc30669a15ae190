import { createSelector } from '@reduxjs/toolkit';
import { config } from '@/core/configuration/config';
import { getUserBrandsSelector } from '@/server/user/userSlice';

/** The brands that the user may see, as the document search names them. */
export const getUserBrandsLabels = createSelector(getUserBrandsSelector, (brands) =>
  brands.flatMap((brand) => config.BRANDS.find(({ value }) => value === brand)?.label || []),
);
