import { deduplicateByKey } from '@korvanta/utils/general';

import { type BlogBodyUnit, type BlogProductUnit, productKey } from './bodyParsing';

export type BlogRenderUnit =
  | { type: 'markdown'; key: string; content: string }
  | { type: 'products' | 'recapHeading'; key: string; segments: BlogProductUnit[] };

/** Cuts only before a heading, and never inside code. The first piece is short, so that it shows soon. */
export function splitMarkdownIntoChunks(
  markdown: string,
  { firstChunkChars = 1800, chunkChars = 3500 } = {},
): string[] {
  const chunks: string[] = [];
  let lines: string[] = [];
  let size = 0;
  let isInFence = false;
  for (const line of markdown.split('\n')) {
    const isFull = lines.length > 0 && size >= (chunks.length === 0 ? firstChunkChars : chunkChars);
    if (/^\s*(?:```|~~~)/.test(line)) isInFence = !isInFence;
    else if (isFull && !isInFence && /^#{1,6}\s/.test(line)) {
      chunks.push(lines.join('\n'));
      lines = [];
      size = 0;
    }
    lines.push(line);
    size += line.length + 1;
  }
  return [...chunks, lines.join('\n')];
}

/** Each product of the body once, in reading order. */
export const productsOf = (units: readonly BlogBodyUnit[]): BlogProductUnit[] =>
  deduplicateByKey(
    units.filter((unit) => unit.type === 'product'),
    productKey,
  );

export function buildBlogBodyUnits(units: readonly BlogBodyUnit[]): BlogRenderUnit[] {
  const drawn: BlogRenderUnit[] = [];
  units.forEach((unit, index) => {
    const last = drawn.at(-1);
    if (unit.type === 'markdown') {
      splitMarkdownIntoChunks(unit.content).forEach((content, chunk) => {
        if (content.trim()) drawn.push({ type: 'markdown', key: `markdown-${index}-${chunk}`, content });
      });
    } else if (unit.type === 'product') {
      if (last?.type === 'products') last.segments.push(unit);
      else drawn.push({ type: 'products', key: `products-${index}`, segments: [unit] });
    }
  });

  const segments = productsOf(units);
  if (segments.length === 0) return drawn;
  // The recap would repeat the last cards right below them.
  if (drawn.at(-1)?.type === 'products') drawn.pop();
  return [
    ...drawn,
    { type: 'recapHeading', key: 'products-recap-heading', segments },
    { type: 'products', key: 'products-recap', segments },
  ];
}
