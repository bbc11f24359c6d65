import { type ReactNode, useEffect } from 'react';
import { IntlProvider } from 'use-intl';

import { getMessageFallback, getMessages, getTimezone, handleIntlError, useShownLocale } from '@/lib/locale';
import { formatsInDeviceTimezone } from '@/lib/platform/intl';
import { setPageLanguage } from '@/lib/platform/setPageLanguage';

const timeZone = formatsInDeviceTimezone ? undefined : getTimezone();

/** Gives every screen below it the texts of the language in force, and draws them again when it changes. */
export function TranslationProvider({ children }: { children: ReactNode }) {
  const locale = useShownLocale();
  useEffect(() => setPageLanguage(locale), [locale]);
  return (
    <IntlProvider
      locale={locale}
      messages={getMessages(locale)}
      timeZone={timeZone}
      onError={handleIntlError}
      getMessageFallback={getMessageFallback}
    >
      {children}
    </IntlProvider>
  );
}
