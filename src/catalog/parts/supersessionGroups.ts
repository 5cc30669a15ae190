import type { SupersessionRow } from '@/server/rest/modelApi';

export type SupersessionGroup = {
  place: 'newer' | 'selectedLatest' | 'selected' | 'older' | 'history';
  parts: { partNumber: string; description?: string }[];
};

/** The oldest part of a chain replaces none, and one that is no longer made may have no successor. */
const known = (partNumber?: string, description?: string) => (partNumber ? [{ partNumber, description }] : []);
const replaced = (row: SupersessionRow) => known(row.oldPart, row.oldPartDescription);

/** A part's chain of replacements, the newest first. Without a latest part there is none. */
export function supersessionGroups(rows: SupersessionRow[], selected: string) {
  const latest = rows.find(({ isLatest }) => isLatest?.includes('Y'));
  if (!latest) return [];
  const groups: SupersessionGroup[] = [
    {
      place: latest.newPart === selected ? 'selectedLatest' : 'newer',
      parts: known(latest.newPart, latest.newPartDescription),
    },
    {
      place: latest.oldPart === selected ? 'selected' : 'older',
      parts: latest.oldPart === latest.newPart ? [] : replaced(latest),
    },
    { place: 'history', parts: rows.filter(({ isLatest }) => isLatest?.includes('N')).flatMap(replaced) },
  ];
  return groups.filter(({ parts }) => parts.length > 0);
}
