import { logger } from '@/lib/logger';

import type { Catalog } from './catalogFrom';

const loaders: Readonly<Record<string, () => Promise<{ default: Catalog }>>> = {
  es: () => import('./messages/es'),
  de: () => import('./messages/de'),
};
const loaded = new Map<string, Catalog>();

/** The catalog of a language beside English, once `loadTranslation` has fetched it. */
export const translationOf = (locale: string): Catalog | undefined => loaded.get(locale);

/** Fetches a language's catalog where there is one. What cannot be fetched shows in English. */
export async function loadTranslation(locale: string): Promise<void> {
  try {
    const catalog = await loaders[locale]?.();
    if (catalog) loaded.set(locale, catalog.default);
  } catch (error) {
    logger.warn(`The texts for "${locale}" did not load:`, error);
  }
}
