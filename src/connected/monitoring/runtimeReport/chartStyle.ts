import { theme } from '@/ui/theme/theme';

const { colors, fonts } = theme;

export const TOP_PADDING = 10;
export const BOTTOM_PADDING = 40;
export const LEFT_PADDING = 100;
export const RIGHT_PADDING = 30;
/** The room above the highest value and below the lowest. */
export const VALUES_PADDING = 12;

export const gridColor = colors.grey[200];

export const axisLabel = { fill: colors.secondaryText, fontFamily: fonts.regular.fontFamily, fontSize: 10 };
