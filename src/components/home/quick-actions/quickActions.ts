import { isMarketBoard } from '@/lib/market-boards/boards';
import { isMarketplaceRouteAvailable } from '@/lib/market-boards/routeAvailability';
import { parseDeepLinkToRoute } from '@/lib/navigation/parseDeepLinkToRoute';
import type {
  HomeQuickActionsConfig,
  QuickActionTarget,
} from '@/stores/app-config-store/homeQuickActionsConfig';
import type { Market, MarketplaceCapabilities } from '@korvanta/marketplace';

export type QuickActionRoute =
  | { kind: 'explore' }
  | { kind: 'view_all_stores' }
  | { kind: 'push'; href: string; params?: { slug: string; from: string } };

export interface HomeQuickAction {
  id: string;
  label: string;
  route: QuickActionRoute;
}

export const GIVEAWAY_HREF = '/giveaway';
const ALL_COLLECTIONS_HREF = '/(tabs)/home/collections';

const BUILT_IN = [
  ['explore', 'explore', { type: 'explore' }],
  ['weekly-giveaway', 'weeklyGiveaway', { type: 'giveaway' }],
  ['deal-calendar', 'dealCalendar', { type: 'deal_calendar' }],
  ['ending-soon', 'endingSoon', { type: 'collection', slug: 'ending_soon' }],
  ['all-collections', 'allCollections', { type: 'all_collections' }],
] as const;

export function quickActionTargetToRoute(target: QuickActionTarget): QuickActionRoute {
  switch (target.type) {
    case 'explore':
    case 'view_all_stores':
      return { kind: target.type };
    case 'giveaway':
      return { kind: 'push', href: GIVEAWAY_HREF };
    case 'deal_calendar':
      return { kind: 'push', href: '/blog-calendar' };
    case 'all_collections':
      return { kind: 'push', href: ALL_COLLECTIONS_HREF };
    case 'collection':
      return { kind: 'push', href: '/collection', params: { slug: target.slug, from: 'home_quick_actions' } };
    case 'url':
      return { kind: 'push', href: parseDeepLinkToRoute(target.url) };
  }
}

/** The team's shortcuts, or the built-in ones where none of those can be shown. */
export function resolveHomeQuickActions(
  config: HomeQuickActionsConfig | undefined,
  locale: string,
  translate: (key: (typeof BUILT_IN)[number][1]) => string,
): HomeQuickAction[] {
  const items = config?.items.filter(({ enabled, label }) => enabled && label.en.trim()) ?? [];
  if (items.length === 0) {
    return BUILT_IN.map(([id, key, target]) => ({
      id,
      label: translate(key),
      route: quickActionTargetToRoute(target),
    }));
  }
  const language = (['es', 'de'] as const).find((known) => locale.startsWith(known)) ?? 'en';
  return items.map(({ id, label, target }) => ({
    id,
    label: label[language]?.trim() || label.en.trim(),
    route: quickActionTargetToRoute(target),
  }));
}

/** The shortcuts that lead somewhere in this market; none if only "Explore" is left. */
export function quickActionsForMarket(
  actions: readonly HomeQuickAction[],
  market: Market,
  capabilities: MarketplaceCapabilities,
): HomeQuickAction[] {
  const { features } = capabilities;
  const offered = actions.filter(({ id, route }) => {
    if (route.kind === 'view_all_stores' || id === 'explore') return features.explore;
    if (id === 'weekly-giveaway' || features.collections) return true;
    if (!features.curated_collections || route.kind !== 'push') return false;
    if (!route.params) return route.href === ALL_COLLECTIONS_HREF;
    const { slug } = route.params;
    return isMarketBoard(slug, market) || isMarketplaceRouteAvailable(`/collections/${slug}`, capabilities);
  });
  return offered.some(({ route }) => route.kind !== 'explore') ? offered : [];
}
