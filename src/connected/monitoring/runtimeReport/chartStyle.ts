import { theme } from '@/ui/theme/theme';

const { colors, fonts } = theme;

/** `values` is the room above the highest value and below the lowest. */
export const padding = { top: 10, bottom: 40, left: 100, right: 30, values: 12 };

export const gridColor = colors.grey[200];

export const axisLabel = { fill: colors.secondaryText, fontFamily: fonts.regular.fontFamily, fontSize: 10 };
