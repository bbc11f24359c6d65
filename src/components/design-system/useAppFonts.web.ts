import { reportException } from '@korvanta/utils/crashReporter';

import { FONT_FILES } from './fontFiles';
import { LATIN_FONT_FILES, LATIN_LETTERS } from './latinFontFiles';

const face = ([family, address]: [string, string], letters: string) =>
  `@font-face{font-family:${family};src:url("${address}");font-display:block;unicode-range:${letters}}`;

const style = document.createElement('style');
// The later rule of a family wins: its whole file loads only for a letter that the small one lacks. It has no emoji.
style.textContent = [
  ...Object.entries<string>(FONT_FILES).map((file) =>
    face(file, file[0] in LATIN_FONT_FILES ? 'U+100-25FF' : 'U+0-25FF'),
  ),
  ...Object.entries<string>(LATIN_FONT_FILES).map((file) => face(file, LATIN_LETTERS)),
].join('\n');
document.head.append(style);

for (const family of Object.keys(LATIN_FONT_FILES))
  document.fonts.load(`16px ${family}`).catch(reportException);

/** A browser fetches fonts by itself, and holds back just the texts that still lack theirs: nobody else waits. */
export const useAppFonts = (): boolean => true;
