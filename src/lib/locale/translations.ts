import type { Catalog } from './catalogFrom';

/** The catalog of a language beside English; it loads when it is first asked for, never in an English run. */
export function translationOf(locale: string): Catalog | undefined {
  /* eslint-disable @typescript-eslint/no-require-imports -- the answer is needed at once, so no import() */
  if (locale === 'es') return (require('./messages/es') as typeof import('./messages/es')).default;
  if (locale === 'de') return (require('./messages/de') as typeof import('./messages/de')).default;
  /* eslint-enable @typescript-eslint/no-require-imports */
  return undefined;
}

/** Fetches a catalog that is not part of the app; on a phone all of them are. */
export const loadTranslation = async (_locale: string): Promise<boolean> => true;
