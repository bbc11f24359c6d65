import type { MyBadge } from './badge';
import { isEarned, topEarnedBadge } from './progress';

/** How many badges a profile shows. The first of them is the featured one. */
export const MAX_DISPLAY_BADGES = 3;

export function sanitizeDisplayBadges(ids: unknown, allowed?: readonly string[] | null): string[] {
  if (!Array.isArray(ids)) return [];
  const valid = ids.filter((id) => typeof id === 'string' && id && (!allowed || allowed.includes(id)));
  return [...new Set<string>(valid)].slice(0, MAX_DISPLAY_BADGES);
}

export function resolveDisplayBadges(ids: unknown, badges: readonly MyBadge[]): MyBadge[] {
  const byId = new Map(badges.map((badge) => [badge.id, badge]));
  return sanitizeDisplayBadges(ids)
    .flatMap((id) => byId.get(id) ?? [])
    .filter(isEarned);
}

export function toggleDisplayBadge(ids: readonly string[], id: string): string[] {
  if (ids.includes(id)) return ids.filter((other) => other !== id);
  return ids.length >= MAX_DISPLAY_BADGES ? [...ids] : [...ids, id];
}

export const featureDisplayBadge = (ids: readonly string[], id: string): string[] =>
  ids.includes(id) ? [id, ...ids.filter((other) => other !== id)] : [...ids];

/** What is shown for somebody who chose nothing. */
export function defaultShowcaseBadges(badges: readonly MyBadge[]): MyBadge[] {
  const top = topEarnedBadge(badges);
  if (!top) return [];
  return [top, ...badges.filter((badge) => badge !== top && isEarned(badge))].slice(0, MAX_DISPLAY_BADGES);
}
