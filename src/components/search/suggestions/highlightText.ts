interface HighlightSegment {
  key: string;
  text: string;
  isMatch: boolean;
}

const literally = (word: string) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The text in pieces, with every word of the query picked out wherever it stands. */
export function highlightText(text: string, query: string): HighlightSegment[] {
  const words = query.toLowerCase().split(/\s+/).filter(Boolean);
  if (words.length === 0) return [{ key: '0-text', text, isMatch: false }];

  let start = 0;
  return text
    .split(new RegExp(`(${words.map(literally).join('|')})`, 'i'))
    .filter(Boolean)
    .map((piece) => {
      const isMatch = words.includes(piece.toLowerCase());
      const key = `${start}-${isMatch ? 'match' : 'text'}`;
      start += piece.length;
      return { key, text: piece, isMatch };
    });
}
