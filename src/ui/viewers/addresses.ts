const outsideSchemes = ['tel', 'mailto', 'sms', 'geo', 'maps', 'market', 'itms-apps', 'itms-appss'];

/**
 * What may be done with an address that a document or page wants to go to. A page could otherwise start other apps or
 * read files.
 */
export function wayTo(address: string): 'load' | 'outside' | 'nowhere' {
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(address)?.[1]?.toLowerCase() ?? '';
  // Frames inside a page begin at an `about:` page.
  if (['http', 'https', 'about'].includes(scheme)) return 'load';
  return outsideSchemes.includes(scheme) ? 'outside' : 'nowhere';
}
