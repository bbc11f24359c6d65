import { tints } from '@/components/design-system/tints';
import type { GiveawayWinner } from '@/stores/app-config-store';

const MOST_WINNERS = 5;

const AVATAR_COLORS = [
  ['#FEE2E2', '#991B1B'],
  [tints.paleOrange, '#9A3412'],
  [tints.paleAmber, '#92400E'],
  ['#DCFCE7', '#166534'],
  ['#CFFAFE', '#155E75'],
  ['#DBEAFE', '#1E40AF'],
  ['#E0E7FF', '#3730A3'],
  ['#F3E8FF', '#6B21A8'],
  ['#FCE7F3', '#9D174D'],
  ['#E7E5E4', '#44403C'],
] as const;

const timeOf = ({ winDate }: GiveawayWinner) => Date.parse(winDate) || Number.MIN_SAFE_INTEGER;

/** The newest first and the undated last; without a list, the single winner that the backend names. */
export function chooseWinners(
  recent: readonly GiveawayWinner[] | null,
  previous: string | null,
): GiveawayWinner[] {
  if (recent?.length)
    return [...recent].sort((one, other) => timeOf(other) - timeOf(one)).slice(0, MOST_WINNERS);
  const name = previous?.trim();
  return name ? [{ name, winDate: '', prize: null, profilePictureUrl: null }] : [];
}

export function avatarColors(name: string): readonly [ground: string, letter: string] {
  const hash = name.split('').reduce((sum, unit) => (sum * 31 + unit.charCodeAt(0)) % 997, 0);
  return AVATAR_COLORS[hash % AVATAR_COLORS.length]!;
}

/** As the device writes dates; a date without a time is the same day everywhere, and what is no date stays as it is. */
export function formatWinDate(text: string): string {
  const date = new Date(text);
  if (Number.isNaN(date.getTime())) return text;
  const timeZone = /^\d{4}-\d{2}-\d{2}$/.test(text) ? 'UTC' : undefined;
  return date.toLocaleDateString(undefined, { month: 'short', day: 'numeric', year: 'numeric', timeZone });
}
