/** Manifests write a version with a point ("3.01") or as hexadecimal groups ("0301"); boards write "KSPR410240-03.01". */

export type Version = { major: number; minor: number };

const hexGroups = /^([0-9a-f]{2}){2,}$/i;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The two bytes by which the module knows a version. They are no numbers when the text is no version. */
export function splitVersion(text: string): Version {
  const parts = text.includes('.')
    ? text.split('.').map((part) => Number.parseInt(part, 10))
    : (text.match(/..?/g) ?? []).map((group) => Number.parseInt(group, 16));
  const [major = Number.NaN, minor = Number.NaN] = parts;
  return { major, minor };
}

/** As a board writes it: "03.01". */
export const versionText = ({ major, minor }: Version) => `${twoDigits(major)}.${twoDigits(minor)}`;

/** A manifest's version in the form that can be read as a decimal number. */
export const decimalVersion = (text: string) => (hexGroups.test(text) ? versionText(splitVersion(text)) : text);

export const versionPartOf = (identity: string) => identity.slice(identity.lastIndexOf('-') + 1);
