/*
 * Draws the connected wires over a picture of the wall plate and labels every terminal, wired or
 * not. Paths, colours and label positions come from `wires`, in the coordinates of the SVG's view
 * box. The names of the drawn terminals also form the text for screen readers.
 */
import { Image, StyleSheet, View } from 'react-native';
import Svg, { G, Path, Rect, Text as SvgText } from 'react-native-svg';
import { theme } from '@/ui/theme/theme';
import { type Wire, wires } from './wires';

const all = Object.keys(wires) as Wire[];

/** The thermostat's wall plate with these wires on it. */
export function SvgConfigComponent({ connected }: { connected: Wire[] }) {
  // Filtering `all` instead of mapping `connected` keeps the back-to-front order of `wires` and
  // draws a repeated name once: RC, RH, C, Y1 becomes Y1, RC, RH, C.
  const drawn = all.filter((name) => connected.includes(name));
  return (
    <View role="img" accessible aria-label={drawn.map((name) => wires[name].terminal).join(', ')} style={styles.plate}>
      <Image source={require('@/shared/assets/images/common/wiringDiagramBackground.png')} style={styles.picture} />
      <View style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" viewBox="0 0 211 336" fill="none">
          {drawn.map((name) => (
            <Path
              key={name}
              id={`WIRE-${name}`}
              d={wires[name].path}
              stroke={wires[name].color}
              strokeWidth={4}
              strokeLinecap="round"
            />
          ))}
          <Rect x={18.77} y={188.07} width={25.5} height={7.5} fill="black" />
          <G fill="white" fontFamily={theme.fonts.medium.fontFamily} fontSize={7.5} textAnchor="middle">
            {all.map((name) => (
              <SvgText key={name} x={wires[name].x} y={wires[name].y}>
                {wires[name].terminal}
              </SvgText>
            ))}
            <SvgText x={31.4} y={194.3}>
              RC-RH
            </SvgText>
          </G>
        </Svg>
      </View>
    </View>
  );
}

/**
 * The plate measures 253.2 by 403.2, the same proportions as the 211 by 336 view box, so the
 * drawing fills it without margins.
 */
const styles = StyleSheet.create({
  // Larger than it is drawn, so that the terminals can be read at arm's length.
  plate: { width: 211 * 1.2, height: 336 * 1.2 },
  picture: { width: '99.8%', height: '99.8%' },
});
