import type { CategoryLandingConfig } from '@/constants/categoryLandings';
import { completeRecord, readLinkedCollection } from '@/lib/collections/linkedRecord';
import { firstRouteParam, type RouteParam } from '@/lib/navigation/routeParams';
import type { Collection } from '@korvanta/api';

/** The colour that a page was handed by the one above it, else its landing's. */
export function resolveAisleAmbientColor(color: RouteParam, fallback: string): string {
  const text = firstRouteParam(color);
  if (!text) return fallback;
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The collection that gives a landing its colour and its heart. */
export function getAmbientCollection(
  config: CategoryLandingConfig,
  color: RouteParam,
  collection: RouteParam,
  cachedCollection?: Collection,
): Collection {
  const { record } = readLinkedCollection(firstRouteParam(collection) ?? '');
  const chosen = (record && completeRecord(record, cachedCollection)) ??
    cachedCollection ?? {
      slug: config.collectionSlug,
      title: config.title,
      image: '',
      buttonLabel: '',
      badge: '',
      isCustomCollection: false,
      types: [],
    };
  const ownColor = chosen.metadata?.color || config.accentColor;
  return { ...chosen, metadata: { ...chosen.metadata, color: resolveAisleAmbientColor(color, ownColor) } };
}
