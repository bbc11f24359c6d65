const GRADIENTS = [
  ['#5F87F1', '#7E55D8'],
  ['#F38B5D', '#E95A83'],
  ['#0E9B97', '#1E74C9'],
  ['#D87D35', '#E8B329'],
  ['#6D65D8', '#AC67C8'],
] as const;

interface AvatarDetails {
  initials: string;
  /** Start and end of a gradient. */
  colors: readonly [string, string];
}

const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

/** Half of an emoji cannot be drawn. */
const firstOf = (word = '') => [...word][0] ?? '';

/** A dark colour that stays the same for a name, however it is spaced or capitalised. */
export function getAvatarColor(name?: string | null): string {
  let hash = 0x811c9dc5;
  for (const character of wordsOf((name ?? '').normalize('NFKC').toLowerCase()).join(' ')) {
    hash = Math.imul(hash ^ character.codePointAt(0)!, 0x01000193);
  }
  return `hsl(${(hash >>> 0) % 360}, 48%, 32%)`;
}

/** The first letters of the first and the last word of a name, else the first of the address. */
export function getInitials(name?: string | null, email?: string | null): string {
  const [first, ...others] = wordsOf(name ?? '');
  const letters = first ? firstOf(first) + firstOf(others.at(-1)) : firstOf(email ?? '');
  return letters.toUpperCase();
}

/** The letters of a name's first two words, and the gradient behind them. */
export function getAvatarDetails(name: string): AvatarDetails {
  const shown = name.trim() || 'Korvanta User';
  let hash = 0;
  for (const character of shown) hash = (hash * 31 + character.charCodeAt(0)) >>> 0;
  const letters = wordsOf(shown).slice(0, 2).map(firstOf);
  return { initials: letters.join('').toLocaleUpperCase(), colors: GRADIENTS[hash % GRADIENTS.length]! };
}
