export {
  NATIVE_LANGUAGES,
  getPreferredLocale,
  setPreferredLocale,
  subscribeToPreferredLocale,
  usePreferredLocale,
  type LocaleCode,
} from './preferredLocale';
export { getMessages, pruneEmptyStrings, resolveEnglishMessage } from './catalogs';
export type { Catalog } from './catalogFrom';
export { getMessageFallback, handleIntlError } from './messageFallback';
export { createNamespaceTranslator } from './createNamespaceTranslator';
export { dateFnsLocale } from './dateFnsLocale';
export { getRelativeTimeTo } from './relativeTime';
export { getTimezone } from './timezone';
