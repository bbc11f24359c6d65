import { topPicksSource } from '@/lib/deals/topPicksSource';
import { getPlacedWidgets, hasHomeScreenWidgets, updateWidget } from '@/lib/platform/home-screen-widgets';
import type { WidgetSize } from '@/lib/platform/widget-elements';
import { getMarketplaceCapabilities, getSelectedMarket } from '@korvanta/marketplace';

import { ANDROID_WIDGET_NAMES, ANDROID_WIDGET_RENDER_SIZES } from './layout';
import { serializeTopPicks, type TopPicksWidgetPayload } from './payload';
import { TopPicksHeroAndroid, TopPicksLargeAndroid } from './views/androidViews';
import { collectWidgetImages } from './widgetImages';
import { getTopPicksWidgetFreshnessLabel, getTopPicksWidgetStrings } from './widgetTexts';

/** A widget that is placed more than once is drawn to fit everywhere. */
async function measureAndroidHost(name: string, fallback: WidgetSize): Promise<WidgetSize> {
  const all = await getPlacedWidgets().catch(() => []);
  const placed = all.filter((widget) => widget.name === name && widget.width > 0 && widget.height > 0);
  const least = (side: keyof WidgetSize) => Math.min(...placed.map((widget) => widget[side]));
  return placed.length > 0 ? { width: least('width'), height: least('height') } : fallback;
}

async function syncTopPicksToWidgets(payload: TopPicksWidgetPayload): Promise<void> {
  const content = {
    payload,
    strings: getTopPicksWidgetStrings(),
    freshnessLabel: getTopPicksWidgetFreshnessLabel(payload.generatedAt),
    images: await collectWidgetImages(payload),
  };
  for (const [family, view] of [
    ['topPicks', TopPicksLargeAndroid],
    ['hero', TopPicksHeroAndroid],
  ] as const) {
    const size = await measureAndroidHost(ANDROID_WIDGET_NAMES[family], ANDROID_WIDGET_RENDER_SIZES[family]);
    await updateWidget(ANDROID_WIDGET_NAMES[family], size, view(content, size.width));
  }
}

async function showComingSoon(generatedAt: number): Promise<void> {
  if (!hasHomeScreenWidgets) return;
  const currencyCode = getMarketplaceCapabilities(getSelectedMarket()).currency;
  await syncTopPicksToWidgets({ ...serializeTopPicks([], generatedAt), currencyCode, comingSoon: true });
}

async function refresh(forceRefresh: boolean): Promise<void> {
  if (!hasHomeScreenWidgets) return;
  const market = getSelectedMarket();
  const { response, storedAt } = await topPicksSource.get({ forceRefresh });
  if (getSelectedMarket() !== market) return showComingSoon(Date.now());
  await syncTopPicksToWidgets(serializeTopPicks(response.deals, storedAt));
}

let running: Promise<void> | undefined;

/** Keeps the home screen's widgets filled. After a failure they go on showing their last picks. */
export const topPicksSync = {
  /** Whoever comes while a sync runs gets that one. */
  sync: ({ forceRefresh = false } = {}): Promise<void> =>
    (running ??= refresh(forceRefresh).finally(() => (running = undefined))),
  showComingSoon,
};
