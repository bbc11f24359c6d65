import { createTranslator, type Messages } from 'use-intl';

import { getMessages } from './catalogs';
import { getPreferredLocale } from './preferredLocale';

/** A translator for code outside the screen tree, such as a widget or a notification: `t('title', { time })`. */
export function createNamespaceTranslator(namespace: string, locale: string = getPreferredLocale()) {
  const messages: Messages = getMessages(locale);
  return createTranslator({ locale, messages, namespace });
}
