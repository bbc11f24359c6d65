/** Colours that products come in: the key stands in picture names, the names in titles. */
export const colors = [
  { key: 'ink', name: 'Midnight Black', german: 'Schwarz', hex: '#2b2f3a' },
  { key: 'pearl', name: 'Pearl White', german: 'Perlweiß', hex: '#e9e6df' },
  { key: 'ocean', name: 'Ocean Blue', german: 'Meerblau', hex: '#2f77bd' },
  { key: 'sage', name: 'Sage Green', german: 'Salbeigrün', hex: '#86a988' },
  { key: 'coral', name: 'Coral', german: 'Koralle', hex: '#f4775f' },
  { key: 'sand', name: 'Sand', german: 'Sand', hex: '#d6bd96' },
  { key: 'lavender', name: 'Lavender', german: 'Lavendel', hex: '#a896dd' },
  { key: 'rose', name: 'Rose', german: 'Rosé', hex: '#e08aa6' },
  { key: 'mustard', name: 'Mustard', german: 'Senfgelb', hex: '#e3a72f' },
  { key: 'slate', name: 'Slate Gray', german: 'Schiefergrau', hex: '#66758a' },
  { key: 'forest', name: 'Forest Green', german: 'Waldgrün', hex: '#2f6d52' },
  { key: 'cherry', name: 'Cherry Red', german: 'Kirschrot', hex: '#c5343f' },
] as const;

export type Color = (typeof colors)[number];
