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
