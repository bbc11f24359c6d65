import {
  COMMUNITY_SUBFORUM_THEME_KEYS,
  COMMUNITY_SUBFORUM_THEMES,
  type CommunitySubforumRow,
  type CommunitySubforumTheme,
  type CommunitySubforumThemeKey,
} from '@korvanta/constants';
import { type DurationParts, splitDuration } from '@korvanta/utils/splitDuration';
import { trimmedText } from '@korvanta/utils/texts';

export interface CommunitySubforum {
  slug: string;
  name: string;
  shortName: string;
  emoji: string;
  themeKey: CommunitySubforumThemeKey;
  theme: CommunitySubforumTheme;
  description: string | null;
  unlocksAt: string | null;
}

export interface CommunityCountdownParts extends DurationParts {
  remainingMs: number;
}

export const isCommunitySubforumThemeKey = (value: unknown): value is CommunitySubforumThemeKey =>
  COMMUNITY_SUBFORUM_THEME_KEYS.some((key) => key === value);

export function toCommunitySubforum(row: CommunitySubforumRow): CommunitySubforum {
  const themeKey = isCommunitySubforumThemeKey(row.theme) ? row.theme : 'midnight-gold';
  return {
    slug: row.slug,
    name: row.name,
    shortName: row.short_name || row.name,
    emoji: row.emoji,
    themeKey,
    theme: COMMUNITY_SUBFORUM_THEMES[themeKey],
    description: trimmedText(row.description) ?? null,
    unlocksAt: row.unlocks_at ?? null,
  };
}

/** A time that cannot be read locks nothing. */
export const isCommunitySubforumLocked = (
  forum: Pick<CommunitySubforum, 'unlocksAt'>,
  now = Date.now(),
): boolean => Date.parse(forum.unlocksAt ?? '') > now;

export function communityCountdownParts(target: string, now = Date.now()): CommunityCountdownParts {
  const remainingMs = Math.max(Date.parse(target) - now, 0) || 0;
  return { ...splitDuration(remainingMs), remainingMs };
}
