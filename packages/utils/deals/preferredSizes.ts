export const MAX_PREFERRED_SIZES = 10;
export const MAX_SIZE_INPUT_LENGTH = 40;

/** Letter sizes under the keys of their texts (`options.xs` and so on). */
export const COMMON_SIZE_OPTIONS = [
  { key: 'xs', value: 'XS' },
  { key: 's', value: 'S' },
  { key: 'm', value: 'M' },
  { key: 'l', value: 'L' },
  { key: 'xl', value: 'XL' },
  { key: 'xxl', value: 'XXL' },
  { key: 'xxxl', value: '3XL' },
] as const;

/** The sizes on offer, by the groups that the size filter shows (`groups.letters` and so on). */
export const SIZE_OPTION_GROUPS = [
  { key: 'letters', sizes: COMMON_SIZE_OPTIONS.map(({ value }): string => value) },
  { key: 'numeric', sizes: '00 0 2 4 6 8 10 12 14 16 18 20 22 24'.split(' ') },
  { key: 'plus', sizes: '0X 1X 2X 3X 4X 5X 6X'.split(' ') },
  { key: 'shoes', sizes: '4 4.5 5 5.5 6 6.5 7 7.5 8 8.5 9 9.5 10 10.5 11 11.5 12'.split(' ') },
] as const;

const folded = (size: string) => size.toLocaleLowerCase('en-US');

/** The first sizes of the list that are worth keeping, each once whatever its letter case. */
export function cleanPreferredSizes(sizes: readonly string[]): string[] {
  const kept = new Map<string, string>();
  for (const size of sizes) {
    const text = size.trim();
    if (text === '' || text.length > MAX_SIZE_INPUT_LENGTH || kept.has(folded(text))) continue;
    kept.set(folded(text), text);
    if (kept.size === MAX_PREFERRED_SIZES) break;
  }
  return [...kept.values()];
}

export function togglePreferredSize(sizes: readonly string[], size: string): string[] {
  const others = sizes.filter((entry) => folded(entry) !== folded(size));
  return others.length < sizes.length ? others : cleanPreferredSizes([...sizes, size]);
}

/** Reads the sizes out of a catalog query; whatever is no list of texts gives none. */
export function parsePreferredSizes(json: string | null | undefined): string[] {
  if (!json) return [];
  try {
    const sizes: unknown = JSON.parse(json);
    return Array.isArray(sizes) ? cleanPreferredSizes(sizes.filter((size) => typeof size === 'string')) : [];
  } catch {
    return [];
  }
}
