/*
 * Draws a made-up label in place of a camera picture and reports the bench's chosen code as if it
 * had been scanned. A change on the bench sets the state, which redraws the stripes and runs the
 * reporting effect again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { benchSwitch } from '../bench.web';
import { camera } from '../permissions/index.web';
import type { ScannerViewProps } from './types';

const codeInView = benchSwitch('codeInView', 'S4023A71862');

/** The camera's picture: a label that carries the code chosen on the bench. */
export function ScannerView({ onCode, onFail }: ScannerViewProps) {
  // React calls `get` once, for the first render; later values come through `watch`.
  const [code, setCode] = useState(codeInView.get);
  useEffect(() => codeInView.watch(setCode), []);
  useEffect(() => {
    // Without a camera the code isn't reported at all. A label without text is reported as
    // undefined, as when a code leaves the picture.
    if (camera.get() === 'missing') onFail();
    else onCode(code || undefined);
  }, [code, onCode, onFail]);

  return (
    <View style={styles.picture}>
      {code !== '' && (
        <View style={styles.label}>
          <Svg width={220} height={72}>
            {bars(code).map(({ x, width }) => (
              <Rect key={x} x={x} width={width} height={72} fill="#15181b" />
            ))}
          </Svg>
        </View>
      )}
    </View>
  );
}

/** Stripes that look like a barcode and differ from text to text. */
function bars(text: string) {
  // Each letter gives four widths: bar, gap, bar, gap. "S" is 83, which gives 4, 3, 2 and 2. Short
  // texts are padded to 14 letters and long ones cut at 20.
  const widths = [...text.padEnd(14, '*').slice(0, 20)].flatMap((letter) => {
    const number = letter.charCodeAt(0);
    return [1 + (number % 4), 1 + ((number >> 2) % 3), 1 + ((number >> 4) % 4), 2];
  });
  // Scales the widths so that together they fill the drawing's 220.
  const unit = 220 / widths.reduce((sum, width) => sum + width, 0);
  let x = 0;
  return widths.flatMap((width, index) => {
    const bar = { x, width: width * unit };
    // Gaps move `x` on too, though only the even entries are drawn.
    x += bar.width;
    return index % 2 === 0 ? [bar] : [];
  });
}

const styles = StyleSheet.create({
  picture: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundImage: 'linear-gradient(160deg, #7d858c, #3d444a)',
  },
  label: { padding: 14, backgroundColor: '#eceae1', transform: [{ rotate: '-2deg' }] },
});
