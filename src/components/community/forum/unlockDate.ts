import { format } from 'date-fns/format';

import { dateFnsLocale } from '@/lib/locale/dateFnsLocale';

/** The local day, with the time unless that is midnight. It never wraps within itself. */
export function unlockDateText(unlocksAt: string | null, language: string): string {
  const date = new Date(unlocksAt ?? '');
  if (Number.isNaN(date.getTime())) return '';
  const pattern = date.getHours() === 0 && date.getMinutes() === 0 ? 'EEEE, MMMM d' : 'EEEE, MMMM d, p';
  return format(date, pattern, { locale: dateFnsLocale(language) }).replaceAll(' ', '\u00A0');
}
