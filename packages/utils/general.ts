/** "Anker Soundcore 2" of the brand "Anker" is "Soundcore 2". */
export function RemoveBrandFromName(name: string, brand: string): string {
  return name.toLowerCase().startsWith(brand.toLowerCase()) ? name.slice(brand.length + 1) : name;
}

/** Maps a value from one range to another in proportion. A value outside the first range lands outside the second. */
export function RemapValueToRange(
  value: number,
  inputLow: number,
  inputHigh: number,
  outputLow: number,
  outputHigh: number,
): number {
  return outputLow + ((outputHigh - outputLow) * (value - inputLow)) / (inputHigh - inputLow);
}

const LOCAL_PART = /(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")/;
const DOMAIN = /(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})/;
const EMAIL = new RegExp(`^${LOCAL_PART.source}@${DOMAIN.source}$`);

export const validateEmail = (value: unknown): boolean => EMAIL.test(String(value).toLowerCase());

/** A random choice of `count` items; a list that has no more is returned whole and in its order. */
export function getRandomItems<Item>(list: readonly Item[], count: number): Item[] {
  const items = [...list];
  if (count >= items.length) return items;
  for (let last = items.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1));
    [items[last], items[other]] = [items[other]!, items[last]!];
  }
  return items.slice(0, count);
}

/** The first item of each key, in order. */
export function deduplicateByKey<Item>(list: readonly Item[], keyOf: (item: Item) => unknown): Item[] {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const key = keyOf(item);
    if (seen.has(key)) return false;
    seen.add(key);
    return true;
  });
}
