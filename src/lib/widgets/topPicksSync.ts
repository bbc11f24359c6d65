import { topPicksSource } from '@/lib/deals/topPicksSource';
import { getPlacedWidgets, hasHomeScreenWidgets, updateWidget } from '@/lib/platform/homeScreenWidgets';
import type { PlacedWidget, WidgetSize } from '@/lib/platform/widgetElements';
import { getMarketplaceCapabilities, getSelectedMarket } from '@korvanta/marketplace';

import { serializeTopPicks, type TopPicksWidgetPayload } from './payload';
import { dealsToShow } from './views/parts';
import { TOP_PICKS_WIDGETS } from './views/topPicksWidgets';
import { collectWidgetImages } from './widgetImages';
import { getTopPicksWidgetFreshnessLabel, getTopPicksWidgetStrings } from './widgetTexts';

/** A widget that is placed more than once is drawn to fit everywhere. */
function measureHost(name: string, placed: PlacedWidget[], fallback: WidgetSize): WidgetSize {
  const sized = placed.filter((widget) => widget.name === name && widget.width > 0 && widget.height > 0);
  const least = (side: keyof WidgetSize) => Math.min(...sized.map((widget) => widget[side]));
  return sized.length > 0 ? { width: least('width'), height: least('height') } : fallback;
}

async function syncTopPicksToWidgets(payload: TopPicksWidgetPayload): Promise<void> {
  const content = {
    payload,
    strings: getTopPicksWidgetStrings(),
    freshnessLabel: getTopPicksWidgetFreshnessLabel(payload.generatedAt),
    images: await collectWidgetImages(payload),
  };
  const placed = await getPlacedWidgets().catch(() => []);
  const [firstDeal] = dealsToShow(content);
  for (const { name, forms } of TOP_PICKS_WIDGETS) {
    const drawn = forms.map(({ size: fallback, draw }) => {
      const size = measureHost(name, placed, fallback);
      return { size, view: draw(content, size.width) };
    });
    await updateWidget(name, drawn, firstDeal?.dealUrl);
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
  /** A call during a sync gets the running one. */
  sync: ({ forceRefresh = false } = {}): Promise<void> =>
    (running ??= refresh(forceRefresh).finally(() => (running = undefined))),
  showComingSoon,
};
