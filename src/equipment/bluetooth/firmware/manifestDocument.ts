/** The XML documents in which the maker names the latest firmware of each board. */
import { XMLParser } from 'fast-xml-parser';

/** The attributes of a requirement: `type`, `kspr` (the thermostat's part number), `op` and `version`. */
type Requirement = Partial<Record<string, string>>;

export type ManifestEntry = {
  /** The board's part number. */
  kspr: string;
  /** "3.01", or hexadecimal groups: "0301". */
  version: string;
  firmwareUrl: string;
  releaseNotesByBrand: Partial<Record<string, string>>;
  /** The file's CRC, in decimal. */
  crc: string;
  thermostatRequirements: Requirement[];
};

/** By part number. */
export type ManifestSet = Record<string, ManifestEntry>;

type Element = { '#text'?: string; $?: Requirement };

const children = (parent: Element | undefined, name: string) =>
  (parent as Partial<Record<string, Element[]>> | undefined)?.[name] ?? [];

function required(parent: Element, name: string) {
  const [child] = children(parent, name);
  if (!child) throw new Error(`A firmware manifest lacks "${name}"`);
  return child;
}

const textOf = (element: Element) => element['#text'] ?? '';

/** A page without a brand serves both. */
function releaseNotesFor(brand: string, notes: Element) {
  const page = children(notes, 'url').find(({ $ }) => $?.type === 'text/html' && (!$.brand || $.brand === brand));
  if (!page) throw new Error(`A firmware manifest lacks the release notes for ${brand}`);
  return textOf(page);
}

function entryOf(update: Element): ManifestEntry {
  const notes = required(update, 'releaseNotes');
  return {
    kspr: textOf(required(update, 'kspr')),
    version: textOf(required(update, 'version')),
    firmwareUrl: textOf(required(update, 'url')),
    releaseNotesByBrand: { velmora: releaseNotesFor('Velmora', notes), ostrel: releaseNotesFor('Ostrel', notes) },
    crc: textOf(required(update, 'crc')),
    thermostatRequirements: children(update, 'requires')
      .flatMap((requires) => children(requires, 'req'))
      .map(({ $ = {} }) => ({ ...$ }))
      .filter(({ type }) => type === 'thermostat'),
  };
}

/** The entries in the document's order. Throws when it comes to one that is incomplete. */
export function* readManifest(xml: string): Generator<ManifestEntry> {
  const parser = new XMLParser({
    ignoreAttributes: false,
    attributesGroupName: '$',
    attributeNamePrefix: '',
    alwaysCreateTextNode: true,
    parseTagValue: false, // "0301" and "3.10" are no numbers
    isArray: (_name, _path, _isLeaf, isAttribute) => !isAttribute,
  });
  const root = required(parser.parse(xml, true), 'updates');
  required(root, 'update');
  for (const update of children(root, 'update')) yield entryOf(update);
}

/** Under which name the file at an address is kept. Nothing when that name could lead out of a folder. */
export function fileNameOf(address = '') {
  const path = address.replace(/[?#].*/s, '');
  try {
    const name = decodeURIComponent(path.slice(path.lastIndexOf('/') + 1));
    return /^\.{0,2}$|[/\\]/.test(name) ? undefined : name;
  } catch {
    return undefined;
  }
}
