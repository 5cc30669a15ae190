/** Plain drawings that stand for photos of parts. */
const shapes: Record<string, string> = {
  board:
    '<rect x="8" y="20" width="84" height="60" rx="4"/><rect x="20" y="32" width="22" height="22"/><path d="M42 38h14v-8h24M42 48h24v10h14M20 68h4m6 0h4m6 0h4m6 0h4"/><circle cx="78" cy="44" r="5"/>',
  igniter:
    '<rect x="36" y="46" width="28" height="24" rx="3"/><path d="M45 46V10h10v36M24 70h52M44 70q0 14-12 20M56 70q0 14 12 20"/>',
  valve:
    '<rect x="26" y="42" width="48" height="38" rx="4"/><path d="M26 52H8v18h18M74 52h18v18H74M50 42V24M34 24h32"/><circle cx="50" cy="61" r="8"/>',
  motor:
    '<rect x="12" y="26" width="58" height="46" rx="8"/><path d="M70 44h22v10H70M24 38h34M24 49h34M24 60h34M26 72l-6 10h44l-6-10"/>',
  coil: '<rect x="18" y="14" width="64" height="72" rx="3"/><path d="M6 26h58a8 8 0 0 1 0 16H36a8 8 0 0 0 0 16h28a8 8 0 0 1 0 16H6"/>',
  capacitor:
    '<rect x="30" y="24" width="40" height="66" rx="6"/><path d="M40 24V10M50 24V10M60 24V10M30 44h40M30 70h40"/>',
  switch:
    '<circle cx="50" cy="46" r="30"/><circle cx="50" cy="46" r="10"/><path d="M40 75v16M60 75v16M20 46H8M80 46h12"/>',
  wheel:
    '<circle cx="50" cy="50" r="40"/><circle cx="50" cy="50" r="10"/><path d="M50 40q14-12 0-30M60 50q12 14 30 0M50 60q-14 12 0 30M40 50q-12-14-30 0"/>',
  filter:
    '<rect x="12" y="16" width="76" height="68" rx="3"/><path d="m22 26 7 48 7-48 7 48 7-48 7 48 7-48 7 48 7-48"/>',
};

/**
 * Degrees of rotation for the named views. A view that isn't listed here, or a name without one,
 * leaves the drawing upright.
 */
const turns: Record<string, number> = { side: 90, back: 180 };

/** "motor", or "motor-side" for another view of it. */
export function partPicture(name: string) {
  // "motor-side" gives the shape "motor" and the view "side", so a turn of 90 degrees. "motor"
  // alone has an empty view and a turn of 0.
  const [shape = '', view = ''] = name.split('-');
  // The turn is about 50 50, the middle of the 100 by 100 view box, which keeps the drawing
  // centred. For an unknown shape this text is built all the same, but the check below then gives
  // undefined instead of it, as for the picture "mislaid" in the list of products.
  const drawing = `<g transform="rotate(${turns[view] ?? 0} 50 50)" fill="#e8edf2" stroke="#3b4652" stroke-width="2.5" stroke-linejoin="round" stroke-linecap="round">${shapes[shape]}</g>`;
  return (
    shapes[shape] &&
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 100 100">${drawing}</svg>`
  );
}
