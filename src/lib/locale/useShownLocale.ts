import { useEffect, useState } from 'react';

import { usePreferredLocale, type LocaleCode } from './preferredLocale';
import { loadTranslation, translationOf } from './translations';

/** The language that screens show: a newly chosen one as soon as its texts are there. */
export function useShownLocale(): LocaleCode {
  const preferred = usePreferredLocale();
  const [shown, setShown] = useState(preferred);

  useEffect(() => {
    let isCurrent = true;
    void loadTranslation(preferred).then(() => isCurrent && setShown(preferred));
    return () => {
      isCurrent = false;
    };
  }, [preferred]);

  return preferred === 'en' || translationOf(preferred) ? preferred : shown;
}
