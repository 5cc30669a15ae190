/**
 * Turns the shop's setting, a JSON list of collection ids, into a query: "11 OR 12". It is empty where nothing is set,
 * and undefined where the setting is something else.
 */
export function collectionQuery(setting: string | null | undefined) {
  if (!setting) return '';
  try {
    const ids: unknown = JSON.parse(setting);
    if (!Array.isArray(ids) || ids.some((id) => typeof id !== 'string')) return undefined;
    return ids.map((id) => id.replace('gid://shopify/Collection/', '')).join(' OR ');
  } catch {
    return undefined;
  }
}
