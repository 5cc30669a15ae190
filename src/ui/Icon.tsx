/*
 * Picks between two sources of pictures by name alone and draws them at the same size and in the
 * same colour. Names found in the JSON file become an inline SVG, whose `currentColor` strokes
 * take the `color` given to `SvgXml`; the rest go to the icon font.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps } from 'react';
import { SvgXml } from 'react-native-svg';
import ownIcons from './icons.json';
import { theme } from './theme/theme';

type OwnIcon = keyof typeof ownIcons;

export type IconName = OwnIcon | ComponentProps<typeof MaterialCommunityIcons>['name'];

type Props = { name: IconName; size?: number; color?: string; testID?: string };

/**
 * The key lookup also narrows the type, so each branch accepts `name` without a cast. A name
 * present in both sources gets the app's own drawing.
 */
const isOwn = (name: IconName): name is OwnIcon => name in ownIcons;

/** One of the app's own icons ("Thermostat"), which all share one grid and line, or of the icon font ("chevron-right"). */
export const Icon = ({ name, size = 24, color = theme.colors.primary, testID }: Props) =>
  isOwn(name) ? (
    <SvgXml
      xml={`<svg viewBox='0 0 24 24' fill='none' stroke='currentColor' stroke-width='1.8' stroke-linecap='round' stroke-linejoin='round'>${ownIcons[name]}</svg>`}
      width={size}
      height={size}
      color={color}
      testID={testID}
    />
  ) : (
    <MaterialCommunityIcons name={name} size={size} color={color} testID={testID} aria-hidden />
  );
