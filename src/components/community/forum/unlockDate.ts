import { format } from 'date-fns/format';

import { dateFnsLocale } from '@/lib/locale/dateFnsLocale';

const DAY_PATTERNS: Record<string, string> = { es: "EEEE, d 'de' MMMM", de: 'EEEE, d. MMMM' };

/** The local day, with the time unless that is midnight. It never wraps within itself. */
export function unlockDateText(unlocksAt: string | null, language: string): string {
  const date = new Date(unlocksAt ?? '');
  if (Number.isNaN(date.getTime())) return '';
  const locale = dateFnsLocale(language);
  const day = DAY_PATTERNS[locale.code] ?? 'EEEE, MMMM d';
  const pattern = date.getHours() === 0 && date.getMinutes() === 0 ? day : `${day}, p`;
  return format(date, pattern, { locale }).replaceAll(' ', '\u00A0');
}
