import { readJson } from '@/lib/storage/readJson';
import { mmkv } from '@/lib/storage/stores';
import { STORAGE_KEYS_REWARDS } from '@korvanta/constants';
import { badgeSlug, isEarned, type MyBadge } from '@korvanta/user-badges';
import { isRecord } from '@korvanta/utils/isRecord';

/*
 * The tiers that a shopper has been shown on this device. Nothing here waits, so that of two checks only the
 * first can take a rise.
 */

/** The app as a whole celebrates only some badges; the profile tab celebrates all. */
export type UnlockScope = 'watched' | 'all';

const WATCHED = [
  'ambassador',
  'pixel_perfect',
  'widget_welcome',
  'deal_police',
  'loads_of_luck',
  'community_charisma',
];

type Tiers = Map<string, number>;

const keyOf = (ownerId: string) => `${STORAGE_KEYS_REWARDS.SEEN_BADGE_TIERS}:${ownerId}`;

const tiersOf = (badges: readonly MyBadge[]): Tiers =>
  new Map(
    badges.flatMap((badge) =>
      isEarned(badge) && badge.tierIndex !== null ? [[badge.id, badge.tierIndex]] : [],
    ),
  );

function readSeen(ownerId: string): Tiers {
  const stored = readJson(mmkv, keyOf(ownerId));
  const entries = isRecord(stored) ? Object.entries(stored) : [];
  return new Map(entries.filter((entry): entry is [string, number] => typeof entry[1] === 'number'));
}

const writeSeen = (ownerId: string, tiers: Tiers) =>
  mmkv.set(keyOf(ownerId), JSON.stringify(Object.fromEntries(tiers)));

/**
 * The badges that stand higher than their owner has seen them. The first catalogue on a device counts as seen.
 * Looking at all badges also forgets tiers that were lost, so that winning them back is celebrated.
 */
export function findRisenBadges(ownerId: string, badges: readonly MyBadge[], scope: UnlockScope): MyBadge[] {
  const current = tiersOf(badges);
  if (!mmkv.contains(keyOf(ownerId))) writeSeen(ownerId, current);
  const seen = readSeen(ownerId);
  if (scope === 'all') {
    const stillHeld = [...current].filter(([id]) => seen.has(id));
    writeSeen(ownerId, new Map(stillHeld.map(([id, tier]) => [id, Math.min(tier, seen.get(id) ?? tier)])));
  }
  return badges.filter(
    ({ id }) =>
      (current.get(id) ?? -1) > (seen.get(id) ?? -1) && (scope === 'all' || WATCHED.includes(badgeSlug(id))),
  );
}

/** Finds the same badges, and marks their tiers as seen. */
export function takeRisenBadges(ownerId: string, badges: readonly MyBadge[], scope: UnlockScope): MyBadge[] {
  const risen = findRisenBadges(ownerId, badges, scope);
  writeSeen(ownerId, new Map([...readSeen(ownerId), ...tiersOf(risen)]));
  return risen;
}
