/*
 * Draws a circled sign in the colour of its kind, looked up in one table that also supplies the
 * test ID.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { testConstants } from '../testConstants';
import { theme } from '../theme/theme';

const { colors } = theme;

/**
 * Paths use the 24-unit view box, whose centre is 12,12. The tiny `v.01` strokes become round dots
 * through the round line caps set in `StatusIcon`.
 */
const icons: Record<string, { color: string; testID: string; sign: ReactNode }> = {
  error: {
    color: colors.red,
    testID: testConstants.ERROR_ICON_STATUSMODAL,
    sign: <Path d="M12 7.3V13M12 16.4v.01" />,
  },
  success: { color: colors.green, testID: testConstants.SUCCESS_ICON, sign: <Path d="M7.8 12.3l2.9 2.9 5.5-6" /> },
  help: {
    color: colors.primary,
    testID: testConstants.HELP_ICON,
    sign: <Path d="M9.3 9.5a2.8 2.8 0 0 1 5.5.7c0 1.9-2.8 2.2-2.8 4M12 16.9v.01" />,
  },
};

export const hasStatusIcon = (kind: string) => kind in icons;

/** The sign on top of a status dialog. */
export function StatusIcon({ kind }: { kind: string }) {
  // The kind is a plain string, so the lookup can miss: 'default' has no entry and draws nothing.
  const icon = icons[kind];
  if (!icon) return null;
  return (
    <Svg width={56} height={56} viewBox="0 0 24 24" testID={icon.testID}>
      <G fill="none" stroke={icon.color} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
        <Circle cx={12} cy={12} r={9} />
        {icon.sign}
      </G>
    </Svg>
  );
}
