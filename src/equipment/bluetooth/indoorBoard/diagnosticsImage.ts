/** Over the bus a deluxe board's diagnostics lie in ten blocks. They are put together into the image that its tag holds. */
import { deluxeDiagnosticsLayout } from '../../board/maps/diagnostics';
import type { Bytes } from '../../bytes/codecs';
import { fillZeros, type Place } from './deluxeBlocks';

type Field = keyof typeof deluxeDiagnosticsLayout.fields;

/** Blocks that are read and joined, and where each field of the image stands in them. */
export type DiagnosticsSource = {
  blocks: Place[];
  fields: Partial<Record<Field, number>>;
  /** How much they hold depends on the board. */
  hasAnyLength?: true;
};

const faultSources: DiagnosticsSource[] = [
  { blocks: [[4, 43]], fields: { historicalFaults: 1 } },
  { blocks: [[4, 42]], fields: { recentFaults: 1 } },
  {
    blocks: [
      [4, 80],
      [4, 81],
    ],
    fields: { faultCounts: 0 },
    hasAnyLength: true,
  },
  { blocks: [[4, 46]], fields: { recentFaultsWithTimeStamp: 1 } },
  { blocks: [[4, 48]], fields: { ratSatTemperatures: 0 } },
];

export const counterSources: DiagnosticsSource[] = [
  {
    blocks: [[3, 16]],
    fields: {
      lowHeatCycles: 1,
      highHeatCycles: 5,
      highCoolCycles: 9,
      lowCoolCycles: 13,
      powerCycleCounts: 17,
      blowerCycles: 21,
    },
  },
  {
    blocks: [[3, 17]],
    fields: {
      lowHeatHours: 1,
      highHeatHours: 5,
      highCoolHours: 9,
      lowCoolHours: 13,
      blowerHours: 17,
      daysInService: 21,
    },
  },
];

export const readingSources: DiagnosticsSource[] = [
  { blocks: [[3, 2]], fields: { currentRATValue: 6, currentSATValue: 10 } },
  { blocks: [[3, 6]], fields: { currentBlowerValue: 1, currentBlowerMinValue: 5, currentBlowerMaxValue: 7 } },
];

export const diagnosticsSources = [...faultSources, ...counterSources, ...readingSources];

export const emptyDiagnosticsImage: Bytes = fillZeros([], 364);

/** Each field's place in the joined replies and in the image. */
export const stretchesOf = ({ fields }: DiagnosticsSource) =>
  Object.entries(fields).map(([name, inReply]) => {
    const { at, as } = deluxeDiagnosticsLayout.fields[name as Field];
    return { name: name as Field, inReply, inImage: at, size: as.size };
  });

/** The fields that a reply holds whole, and a copy of the image with them. Nothing else moves. */
export function withReply(image: Bytes, source: DiagnosticsSource, reply: Bytes) {
  const copy = [...image];
  const told = stretchesOf(source).filter(
    ({ inReply, size }) => reply.length >= inReply + (source.hasAnyLength ? 1 : size),
  );
  for (const { inReply, inImage, size } of told) {
    copy.splice(inImage, size, ...fillZeros(reply.slice(inReply), size));
  }
  return { image: copy, told: told.map(({ name }) => name) };
}
