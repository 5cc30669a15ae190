/** Single units, by their serial numbers. */
import { furnaces } from '../../../devices/furnaces.ts';
import { connectedProducts } from '../homes.ts';
import { bestSellers, familyOf, modelsOf } from './families.ts';

/** The search answers this one with a 404. */
export const lostSerial = '0404X00404';

/** Units that other simulated things name: boards, customers' systems. Nobody knows those without a model. */
const knownUnits: Record<string, string> = {
  ...Object.fromEntries(Object.values(furnaces).map(({ serial, model }) => [serial, model])),
  ...Object.fromEntries(connectedProducts.map(({ serialNo, modelNo }) => [serialNo, modelNo])),
  D203456789: 'QZ96M040A10A1',
  '0000X00000': '',
  [lostSerial]: '',
};

const isSerial = (text: string) => /^([A-Z]\d{9}|\d{4}[A-Z]\d{5,6}|\d{18})$/i.test(text);

type Unit = { serial: string; model: string };

/** Every other well-formed serial number belongs to some model, always to the same one. */
export function findUnit(typed: string): Unit | undefined {
  const serial = typed.toUpperCase();
  if (!isSerial(serial) || knownUnits[serial] === '') return undefined;
  const models = bestSellers.flatMap((family) => modelsOf(family).slice(0, 3));
  const sum = [...serial].reduce((total, letter) => total * 7 + letter.charCodeAt(0), 0);
  return { serial, model: knownUnits[serial] ?? models[sum % models.length] ?? '' };
}

/** Records of 2019 come from a system with fields of fixed width, and older units have no discreet number. */
export function searchResult({ serial, model }: Unit) {
  const field = (text: string) => (serial.slice(2, 4) === '19' ? ` ${text.padEnd(18)}` : text);
  return {
    serial,
    model: field(model),
    discreetNo: serial.startsWith('38') ? ' ' : field(model),
    productFamily: field(familyOf(model)?.urn ?? ''),
  };
}
