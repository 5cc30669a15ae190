type Point = readonly [x: number, y: number];

const left = (y: number) => `M69 ${y} C92.5 ${y - 2.119} 106 ${y} 106 ${y + 23.381}`;
const right = (y: number) => `M142 ${y} C118.5 ${y - 2.119} 105 ${y} 105 ${y + 23.381}`;

const wire = (terminal: string, color: string, path: string, [x, y]: Point) => ({ terminal, color, path, x, y });

/** From back to front. Each leaves its terminal level and drops to the middle. The point is the foot of the label. */
export const wires = {
  'Y2/A2': wire('Y2/A2', '#45C7F0', left(93.6185), [53.1, 99.8]),
  Y1: wire('Y1', '#F2DB05', left(107.633), [52.5, 113.5]),
  G: wire('G', '#5FA507', left(121.633), [53.2, 127.6]),
  RC: wire('RC', '#EE0F0F', left(136.633), [53.3, 141.8]),
  RH: wire('RH', '#EE0F0F', left(151.633), [53.2, 156]),
  ACC1: wire('ACC', 'black', right(167.633), [157.7, 168.3]),
  ACC2: wire('ACC', 'black', right(181.648), [157.7, 182.4]),
  'W2/O': wire('W2/O', '#FF8C04', right(195.648), [157.7, 196.8]),
  'W1/A1': wire('W1/A1', '#E8E8E8', right(210.648), [157.2, 211]),
  C: wire('C', '#0F90EE', right(223.633), [157.9, 224.7]),
};

export type Wire = keyof typeof wires;
