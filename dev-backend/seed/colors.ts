/** Colours that products come in: the key stands in picture names, the name in titles. */
export const colors = [
  { key: 'ink', name: 'Midnight Black', hex: '#2b2f3a' },
  { key: 'pearl', name: 'Pearl White', hex: '#e9e6df' },
  { key: 'ocean', name: 'Ocean Blue', hex: '#2f77bd' },
  { key: 'sage', name: 'Sage Green', hex: '#86a988' },
  { key: 'coral', name: 'Coral', hex: '#f4775f' },
  { key: 'sand', name: 'Sand', hex: '#d6bd96' },
  { key: 'lavender', name: 'Lavender', hex: '#a896dd' },
  { key: 'rose', name: 'Rose', hex: '#e08aa6' },
  { key: 'mustard', name: 'Mustard', hex: '#e3a72f' },
  { key: 'slate', name: 'Slate Gray', hex: '#66758a' },
  { key: 'forest', name: 'Forest Green', hex: '#2f6d52' },
  { key: 'cherry', name: 'Cherry Red', hex: '#c5343f' },
] as const;

export type Color = (typeof colors)[number];
