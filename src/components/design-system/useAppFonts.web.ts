import { reportException } from '@korvanta/utils/crashReporter';

import { FONT_FILES } from './fontFiles';

const FIRST_FONTS = [
  'PlusJakartaSans',
  'PlusJakartaSansMedium',
  'PlusJakartaSansSemiBold',
  'PlusJakartaSansBold',
];

const style = document.createElement('style');
style.textContent = Object.entries<string>(FONT_FILES)
  .map(([family, address]) => `@font-face{font-family:${family};src:url("${address}");font-display:block}`)
  .join('\n');
document.head.append(style);

for (const family of FIRST_FONTS) document.fonts.load(`16px ${family}`).catch(reportException);

/** A browser fetches fonts by itself, and holds back just the texts that still lack theirs: nobody else waits. */
export const useAppFonts = (): boolean => true;
