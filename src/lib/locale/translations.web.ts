import { logger } from '@/lib/logger';

import type { Catalog } from './catalogFrom';

const loaders: Readonly<Record<string, () => Promise<{ default: Catalog }>>> = {
  es: () => import('./messages/es'),
  de: () => import('./messages/de'),
};
const loaded = new Map<string, Catalog>();

/** The catalog of a language beside English, once `loadTranslation` has fetched it. */
export const translationOf = (locale: string): Catalog | undefined => loaded.get(locale);

/** Fetches a language's catalog where there is one, and tells whether nothing is missing now. */
export async function loadTranslation(locale: string): Promise<boolean> {
  const load = loaders[locale];
  if (!load || loaded.has(locale)) return true;
  try {
    // On a shaky line the second request often gets through, and the shopper sees no English first.
    loaded.set(locale, (await load().catch(load)).default);
    return true;
  } catch (error) {
    logger.warn(`The texts for "${locale}" did not load:`, error);
    return false;
  }
}
