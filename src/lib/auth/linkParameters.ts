/** The parameters of a link's query and of its fragment; the fragment's win. */
export function readLinkParameters(link: string): Partial<Record<string, string>> {
  const [, query = '', fragment = ''] = /^[^?#]*(?:\?([^#]*))?(?:#(.*))?$/s.exec(link) ?? [];
  return Object.fromEntries([...new URLSearchParams(query), ...new URLSearchParams(fragment)]);
}
