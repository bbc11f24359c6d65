import type { SpinWheelSegment } from '@/stores/app-config-store/settings';

type TimeText = 'minutesLeft' | 'hoursLeft' | 'hoursAndMinutesLeft';

export function formatTimeUntilNextSpin(
  leftMs: number,
  t: (key: TimeText, time: { hours: number; minutes: number }) => string,
): string {
  const left = Math.floor(Math.max(leftMs, 0) / 60_000);
  const time = { hours: Math.floor(left / 60), minutes: left % 60 };
  if (time.hours === 0) return t('minutesLeft', time);
  return t(time.minutes > 0 ? 'hoursAndMinutesLeft' : 'hoursLeft', time);
}

/** In the shopper's language where a slice is named as the built-in ones are; any other name is the team's own. */
export function sliceLabel(
  { label, value }: SpinWheelSegment,
  t: (key: 'sliceTryAgain' | 'sliceEntries', values: { count: number }) => string,
): string {
  if (/^try again$/i.test(label)) return t('sliceTryAgain', { count: value });
  return /^\d+ entr(y|ies)$/i.test(label) ? t('sliceEntries', { count: parseInt(label, 10) }) : label;
}
