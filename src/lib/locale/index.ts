export {
  NATIVE_LANGUAGES,
  getPreferredLocale,
  setPreferredLocale,
  subscribeToPreferredLocale,
  usePreferredLocale,
  type LocaleCode,
} from './preferredLocale';
export { getMessages, pruneEmptyStrings, resolveEnglishMessage } from './catalogs';
export { loadTranslation } from './translations';
export { useShownLocale } from './useShownLocale';
export type { Catalog } from './catalogFrom';
export { getMessageFallback, handleIntlError } from './messageFallback';
export { createNamespaceTranslator } from './createNamespaceTranslator';
// What words dates, ./dateFnsLocale, brings a large library: screens import it from there.
export { getTimezone } from './timezone';
