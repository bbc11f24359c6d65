interface TypewriterGlyph {
  character: string;
  visible: boolean;
}

/** The text by code points, the first `visibleCount` of them visible. */
export function getTypewriterGlyphs(text: string, visibleCount: number): TypewriterGlyph[] {
  return Array.from(text, (character, index) => ({ character, visible: index < visibleCount }));
}
