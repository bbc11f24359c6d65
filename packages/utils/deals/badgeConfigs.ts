import { BADGE_CONFIGS, type BadgeConfig, type BadgeId } from '@korvanta/constants/badges';

export function getBadgeConfig(id: string): BadgeConfig | undefined {
  return Object.hasOwn(BADGE_CONFIGS, id) ? BADGE_CONFIGS[id as BadgeId] : undefined;
}

/** Sorts the list itself; badges of one priority keep their order. */
export function sortBadgesByPriority<Id extends string>(ids: Id[]): Id[] {
  const priority = (id: string) => getBadgeConfig(id)?.priority ?? 999;
  return ids.sort((one, other) => priority(one) - priority(other));
}
