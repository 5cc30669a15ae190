// What the phones' JavaScript engine lacks, though types, lint, Jest and the browser all accept it.
import type { Sources } from './floors.ts';

/**
 * Each pattern sees one line at a time. None has the flag g, with which test() would carry its
 * position over to the next line. The lookbehind before crypto lets 'expo-crypto' pass.
 */
const lacking: [use: RegExp, instead: string][] = [
  [/\.toSorted\b/, '[...list].sort()'],
  [/\bArray\.fromAsync\b/, 'a loop'],
  [/\.(fromBase64|toBase64|setFromBase64|fromHex|toHex|setFromHex)\(/, 'atob, btoa or toString(16)'],
  [/(?<![\w/'-])crypto\??\.\w|\bglobalThis\.crypto\b/, 'expo-crypto, in src/platform'],
  [/\bBuffer(\.\w|\()|'node:\w+/, 'Uint8Array'],
  [/\bSymbol\.(asyncD|d)ispose\b|^\s*(await )?using \w+ =/, 'try and finally'],
  [/\bRegExp\.escape\b/, 'replace'],
  [/[=(,:]\s*\/\S.*\/[dgimsy]*v[dgimsy]*[.,;)]|\bRegExp\(.*, '[dgimsy]*v[dgimsy]*'\)/, 'the flag u'],
  [/\b(new Date|Date\.parse)\(['`](?!\d{4}-|\$)/, 'an ISO text'],
  [/\bIntl\.(?!Collator|DateTimeFormat|NumberFormat)\w|\.(toHuman|toRelative(Calendar)?)\(/, 'words from en.json'],
];

const runsOnPhones = (file: string) => file.startsWith('src/') && !/\.(test|web)\.tsx?$/.test(file);
const withoutComment = (line: string) => line.replace(/^\s*\/?\*.*|(^|\s)\/\/.*/, '');

/**
 * A line gives one fault for each pattern it matches; an empty list means that all is well.
 */
export const engineFaults = (sources: Sources) =>
  [...sources]
    .filter(([file]) => runsOnPhones(file))
    .flatMap(([file, text]) =>
      text
        .split('\n')
        .map(withoutComment)
        .flatMap((line, index) =>
          lacking
            .filter(([use]) => use.test(line))
            .map(([, instead]) => `${file}:${index + 1}: phones can't run this; use ${instead}\n  ${line.trim()}`),
        ),
    );
