import { type DurationParts, splitDuration } from '@korvanta/utils/splitDuration';
import { twoDigits } from '@korvanta/utils/texts';

export interface CountdownRemaining extends DurationParts {
  expired: boolean;
}

/** The time left until a moment. An invalid moment counts as passed. */
export function remainingUntil(moment: number, now: number): CountdownRemaining {
  const expired = !(moment > now);
  return { ...splitDuration(expired ? 0 : moment - now), expired };
}

/** "2 days 05h 03m 09s", without what is nought at its front. */
export function compactWording({ days, hours, minutes, seconds }: CountdownRemaining): string {
  const tail = `${twoDigits(minutes)}m ${twoDigits(seconds)}s`;
  if (days > 0) return `${days} ${days > 1 ? 'days' : 'day'} ${twoDigits(hours)}h ${tail}`;
  if (hours > 0) return `${hours}h ${tail}`;
  return minutes > 0 ? `${minutes}m ${twoDigits(seconds)}s` : `${seconds}s`;
}

/** The two largest units, as in "03d:04h". */
export function badgeWording({ days, hours, minutes, seconds }: CountdownRemaining): string {
  if (days > 0) return `${twoDigits(days)}d:${twoDigits(hours)}h`;
  return hours > 0
    ? `${twoDigits(hours)}h:${twoDigits(minutes)}m`
    : `${twoDigits(minutes)}m:${twoDigits(seconds)}s`;
}
