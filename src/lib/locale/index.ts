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
// The words for dates, in ./dateFnsLocale, are large: screens that need them import them from there.
export { getRelativeTimeTo } from './relativeTime';
export { getTimezone } from './timezone';
