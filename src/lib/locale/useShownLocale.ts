import { useEffect, useState } from 'react';

import { pause } from '@korvanta/utils/pause';

import { usePreferredLocale, type LocaleCode } from './preferredLocale';
import { loadTranslation, translationOf } from './translations';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

const hasTexts = (locale: LocaleCode) => locale === 'en' || translationOf(locale) !== undefined;

/** The language that screens show: the chosen one as soon as its texts are there, which are asked for until they come. */
export function useShownLocale(): LocaleCode {
  const preferred = usePreferredLocale();
  const [shown, setShown] = useState<LocaleCode>(() => (hasTexts(preferred) ? preferred : 'en'));

  useEffect(() => {
    let isCurrent = true;
    async function load() {
      let wait = FIRST_PAUSE_MS;
      while (isCurrent && !(await loadTranslation(preferred))) {
        await pause(wait);
        wait = Math.min(2 * wait, LONGEST_PAUSE_MS);
      }
      if (isCurrent) setShown(preferred);
    }
    void load();
    return () => {
      isCurrent = false;
    };
  }, [preferred]);

  return hasTexts(preferred) ? preferred : shown;
}
