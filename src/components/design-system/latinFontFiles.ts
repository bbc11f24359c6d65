/* eslint-disable @typescript-eslint/no-require-imports */
/**
 * The app's typeface for browsers, with no more than the letters and signs of our languages: a first visit loads 57 KB in
 * place of 163. npm's `subset-font` makes these files of the whole ones. What they lack still comes from those.
 */
export const LATIN_FONT_FILES = {
  PlusJakartaSans: require('../../../assets/fonts/PlusJakartaSans-Regular-Latin.woff2'),
  PlusJakartaSansMedium: require('../../../assets/fonts/PlusJakartaSans-Medium-Latin.woff2'),
  PlusJakartaSansSemiBold: require('../../../assets/fonts/PlusJakartaSans-SemiBold-Latin.woff2'),
  PlusJakartaSansBold: require('../../../assets/fonts/PlusJakartaSans-Bold-Latin.woff2'),
};

/** What these files hold, as CSS says it. */
export const LATIN_LETTERS =
  'U+0-FF, U+131, U+152-153, U+2010-2026, U+2030, U+2039-203A, U+20AC, U+2122, U+2190-2199, U+2212, U+2605';
