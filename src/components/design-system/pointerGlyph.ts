import CursorPointer01Glyph from '@hugeicons/core-free-icons/CursorPointer01Icon';

const LINE = { stroke: 'currentColor', strokeLinecap: 'round', strokeWidth: '1.5' };

/**
 * The library's pointer with its two arcs as lines. They are filled shapes there, which the renderer outlines
 * as well: with the app's strokes they run together into a black disc.
 */
export const POINTER_GLYPH: typeof CursorPointer01Glyph = [
  CursorPointer01Glyph[0]!,
  ['path', { ...LINE, d: 'M11.5 6.7A3.5 3.5 0 1 0 6.7 11.5', key: '1' }],
  ['path', { ...LINE, d: 'M15 8.09A6.5 6.5 0 1 0 8.09 15', key: '2' }],
];
