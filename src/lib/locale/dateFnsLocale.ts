import type { Locale } from 'date-fns';
import { de } from 'date-fns/locale/de';
import { enUS } from 'date-fns/locale/en-US';
import { es } from 'date-fns/locale/es';

/** The date formatter's locale for a tag such as "es-ES"; US English for a language the app does not speak. */
export function dateFnsLocale(tag: string): Locale {
  const language = tag.slice(0, 2).toLowerCase();
  if (language === 'es') return es;
  return language === 'de' ? de : enUS;
}
