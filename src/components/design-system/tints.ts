/** The colours that many screens share, beside the greys. */
export const tints = {
  /** What has failed: text, and icons on a light ground. */
  red: '#DC2626',
  /** Hearts, and what cannot be taken back. */
  brightRed: '#EF4444',
  /** Sentences about a failure. */
  deepRed: '#B91C1C',
  /** Icons and spinners. */
  orange: '#F97316',
  /** Buttons, and the edge of what is chosen. */
  buttonOrange: '#FB7118',
  /** Icons on pale orange. */
  strongOrange: '#EA580C',
  /** Text on pale orange. */
  deepOrange: '#C2410C',
  paleOrange: '#FFEDD5',
  /** The ground of what is chosen. */
  faintOrange: '#FFF7ED',
  /** The community's pale orange. */
  peach: '#FFF1E8',
  /** Stars, coins and warnings. */
  amber: '#F59E0B',
  paleAmber: '#FEF3C7',
  /** What has gone well, and what is saved. */
  green: '#15803D',
} as const;
