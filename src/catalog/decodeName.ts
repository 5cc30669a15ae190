import { Parser } from 'htmlparser2';

/** The catalog writes its names for web pages: "Solvane&#174; 96" is "Solvane® 96". */
export function decodeName(name: string | null | undefined) {
  let decoded = '';
  const parser = new Parser({
    ontext: (text) => {
      decoded += text;
    },
  });
  // A name holds no tags: its "<" is a sign like any other.
  parser.end(name?.replaceAll('<', '&lt;'));
  return decoded;
}
