/** The greys of the app, from the darkest to the lightest. */
export const greys = {
  /** Titles of sheets and screens. */
  title: '#030712',
  /** Text and icons. */
  ink: '#111827',
  /** Dark surfaces and strong labels. */
  charcoal: '#1F2937',
  /** Labels, and icons beside them. */
  label: '#374151',
  /** Sentences under a title. */
  body: '#4B5563',
  /** Captions and hints: the lightest grey that can be read on white. */
  muted: '#6B7280',
  /** Placeholders, and what is switched off. */
  faint: '#9CA3AF',
  /** Outlines of controls. */
  outline: '#D1D5DB',
  /** Dividers, edges of cards, skeletons. */
  line: '#E5E7EB',
  /** Wells and quiet buttons. */
  fill: '#F3F4F6',
  /** The ground of screens with cards. */
  page: '#F7F7F6',
  /** Pressed rows and the quietest wells. */
  hint: '#F9FAFB',
} as const;
