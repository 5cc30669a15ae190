/** The service parts of each model, and which part has replaced which. */
import { familyOf } from './families.ts';

/**
 * Just the number is required. A row with nothing else is valid, and both functions below have to
 * cope with the missing fields.
 */
type Part = readonly [partNumber: string, description?: string, group?: string, isCritical?: boolean];

/**
 * The order sets the item numbers in `partsOf`. `partHistory` takes its descriptions from here and
 * from `coolingParts`, so a part with a history should keep its row in one of the two.
 */
const furnaceParts: Part[] = [
  ['1184-201', 'CONTROL BOARD', 'Electrical', true],
  ['1184-305', 'HOT SURFACE IGNITER', 'Burner', true],
  ['1184-310', 'FLAME SENSOR', 'Burner', true],
  ['1184-402', 'GAS VALVE', 'Burner', true],
  ['1184-118', 'INDUCER MOTOR ASSEMBLY', 'Blower', true],
  ['1184-122', 'Blower Motor, 1/2 HP', 'Blower', true],
  ['1184-124', 'BLOWER WHEEL', 'Blower'],
  ['1184-510', 'PRESSURE SWITCH', 'Electrical'],
  ['1184-513', 'LIMIT SWITCH, 160 F', 'Electrical'],
  ['1184-640', 'DOOR, BLOWER COMPARTMENT', 'Cabinet'],
  ['1184-655', 'GASKET KIT', 'Cabinet'],
];

const coolingParts: Part[] = [
  ['2260-201', 'CONTROL BOARD', 'Electrical'],
  ['2260-214', 'CONTACTOR, 30 A', 'Electrical'],
  ['2260-220', 'RUN CAPACITOR, 45/5 MFD', 'Electrical'],
  ['2260-310', 'FAN MOTOR, 1/4 HP', 'Fan'],
  ['2260-405', 'EXPANSION VALVE', 'Refrigerant'],
  ['2260-412', 'FILTER DRIER', 'Refrigerant'],
];

/**
 * Eight groups run against eleven kinds of hardware in the full bill. The two lengths share no
 * factor, so a pair comes back only after 88 parts: index 0 is a bracket under 'Electrical', index
 * 8 a clip under 'Electrical', index 11 a bracket under 'Cabinet'.
 */
const groups = ['Electrical', 'Burner', 'Blower', 'Cabinet', 'Heat Exchanger', 'Venting', 'Condensate', 'Accessories'];
const hardware = [
  'BRACKET',
  'SCREW KIT',
  'GROMMET',
  'CLAMP',
  'SEAL',
  'COVER',
  'LABEL',
  'SPACER',
  'CLIP',
  'BAFFLE',
  'PLATE',
];

/** The whole bill of one furnace family: 150 parts. */
const fullBill: Part[] = [
  ...furnaceParts,
  ['1184-123', 'BLOWER MOTOR CONTROL MODULE', 'Blower', true],
  ['1184-230', 'TRANSFORMER, 40 VA', 'Electrical', true],
  ['1184-515', 'FLAME ROLLOUT SWITCH', 'Electrical', true],
  ['1184-701', 'PRIMARY HEAT EXCHANGER', 'Heat Exchanger', true],
  ['1184-702', 'SECONDARY HEAT EXCHANGER WITH COLLECTOR BOX AND GASKETS', 'Heat Exchanger', true],
  ['1184-810', 'CONDENSATE TRAP', 'Condensate', true],
  ...Array.from(
    { length: 132 },
    (_, index): Part => [`1190-${100 + index}`, hardware[index % hardware.length], groups[index % groups.length]],
  ),
  ['1190-999'],
];

/** Oldest first. The part of today's lists is the newest of its chain, the one before, or far older. */
const chains = [
  ['1184-201A', '1184-201', '1184-201C'],
  ['1184-303', '1184-304', '1184-305'],
  ['1184-310', '1184-311', '1184-312', '1184-314'],
  ['1184-120', '1184-122', '1184-126'],
  ['2260-220', '2260-221'],
];

/**
 * Finds the chain from any of its numbers, old or new. A number should stand in one chain only,
 * since the first that holds it wins.
 */
const chainOf = (partNumber: string) => chains.find((chain) => chain.includes(partNumber));

export function partsOf(model: string, origin: string) {
  const family = familyOf(model);
  if (!family) return undefined;
  // An empty object, without `partPackages`, says that the model is known but its parts are not;
  // undefined above means that the model itself is unknown.
  if (family.lacks?.includes('parts')) return {};
  // The full bill belongs to a single family. Whatever isn't a furnace gets the cooling parts,
  // including families without a category.
  const bill = family.urn === '73QZK' ? fullBill : family.category === 'furnaces' ? furnaceParts : coolingParts;
  // For the row with just a number, `group` and `drawingLink` come out undefined and `isCritical`
  // false. Otherwise every fifth item, beginning with the first, has a drawing titled after its
  // group, and the rest have an empty list.
  const partPackages = bill.map(([partNumber, serviceDescription, group, isCritical = false], index) => ({
    partNumber,
    itemNumber: String(index + 1),
    serviceDescription,
    isCritical,
    group: group && [group],
    isPartHistory: chainOf(partNumber) !== undefined,
    sbomGeneralNotes: index === 0 ? 'Order with a new model plug.' : '',
    drawingLink: group && (index % 5 === 0 ? [`${origin}/documents/drawing.pdf?title=${group} parts`] : []),
  }));
  return { partPackages };
}

/** One row for each step of the chain, the newest first. */
export function partHistory(partNumber: string) {
  // `toReversed` makes a copy. Reversing in place would turn round the shared chain and give the
  // next call the opposite order. For a part without a chain this is empty, and so is the result.
  const chain = (chainOf(partNumber) ?? []).toReversed();
  // Searches by the whole chain, because the number asked for may be older or newer than the one
  // in today's lists. All rows then share that one description.
  const [, description] = [...furnaceParts, ...coolingParts].find(([number]) => chain.includes(number)) ?? [];
  // Dropping the newest shifts the list by one, so `chain[step]` is what replaced `oldPart`. For
  // '1184-122' the chain is '1184-126', '1184-122', '1184-120', which gives '1184-122' to
  // '1184-126' marked 'Y', then '1184-120' to '1184-122' marked 'N'.
  return chain.slice(1).map((oldPart, step) => ({
    oldPart,
    oldPartDescription: description?.toUpperCase(),
    newPart: chain[step],
    newPartDescription: description?.toUpperCase(),
    isLatest: step === 0 ? 'Y' : 'N',
  }));
}
