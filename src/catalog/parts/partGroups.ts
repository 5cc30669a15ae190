import { t } from '@/core/texts/i18n';
import type { PartRecord } from '@/server/rest/modelApi';

export type PartGroup = { label: string; value: string; parts: PartRecord[] };

/** All parts, the critical ones if there are any, then the maker's groups. Everything keeps the order it came in. */
export function partGroups(parts: PartRecord[]): PartGroup[] {
  const critical = parts.filter(({ isCritical }) => isCritical === true);
  const labels = new Set(parts.flatMap(({ group }) => group?.[0] || []));
  return [
    { label: t('parts.allParts'), value: 'all', parts },
    ...(critical.length > 0 ? [{ label: t('parts.criticalParts'), value: 'critical', parts: critical }] : []),
    ...[...labels].map((label) => ({
      label,
      value: `group ${label}`,
      parts: parts.filter(({ group }) => group?.[0] === label),
    })),
  ];
}
