import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'use-intl';

import { getMessages } from '@/lib/locale';

/** For a component that needs its texts and nothing else. */
export const InEnglish = ({ children }: PropsWithChildren) => (
  <IntlProvider locale="en" messages={getMessages('en')} timeZone="UTC">
    {children}
  </IntlProvider>
);
