import { addBreadcrumb, reportException } from '@korvanta/utils/crashReporter';
import { pause } from '@korvanta/utils/pause';

import { NOTIFICATION_DISPLAY_VERDICT_MS, NOTIFICATION_ROUTING_SETTLE_MS } from './displayVerdict';
import { findRoutedCollection, findRoutedDeal, namesDeal, type RoutingRequest } from './routingRequest';
import type { TopDeals } from '../feed/useTopDeals';
import type { TopTabState } from '../screen/TopTabState';

const COLLECTION_ONLY_MS = 500;
const LIST_TRIES = 30;
const LIST_PAUSE_MS = 100;

interface Routing {
  tab: Pick<TopDeals, 'feeds' | 'categories' | 'handleCategorySelect' | 'getDeals'>;
  state: TopTabState;
  /** False once another request has come, or the shopper has left. */
  isCurrent(): boolean;
  onDealExpiredInList(): void;
  /** The tab lacks a deal that the shopper has pressed, or its whole collection. */
  openDealPage(): void;
}

/** Brings the collection and the deal of a request on screen. Completes when there is nothing more to do for it. */
export async function routeToDeal(request: RoutingRequest, routing: Routing): Promise<void> {
  const { tab, state, isCurrent } = routing;
  const slugs = tab.categories.map((category) => category.slug);
  const slug = findRoutedCollection(request.category, slugs);
  const isPressed = !request.fromNotification && Boolean(request.dealHash || request.asin);
  if (!slug) return isPressed ? routing.openDealPage() : undefined;
  state.savePlace(slug);
  const isOldList = tab.getDeals(slug).length > 0;
  await tab.handleCategorySelect(slug, 'notification_route');
  if (!namesDeal(request)) return void (await pause(COLLECTION_ONLY_MS));
  const isMissing = () => findRoutedDeal(request, tab.getDeals(slug)) < 0;
  if (isOldList && isMissing()) await tab.feeds.reload(slug, () => state.placeOf(slug)?.lastSeen);
  if (!isCurrent()) return;
  if (isMissing() && isPressed) return routing.openDealPage();
  if (tab.getDeals(slug).length === 0) return;

  const startedAt = Date.now();
  for (let tries = 0; tries < LIST_TRIES && isCurrent() && !state.listOf(slug); tries += 1) {
    await pause(LIST_PAUSE_MS);
  }
  if (!isCurrent()) return;

  const deals = tab.getDeals(slug);
  const dealIndex = findRoutedDeal(request, deals);
  const list = state.listOf(slug);
  if (dealIndex < 0) {
    routing.onDealExpiredInList();
    state.setPlace(slug, { row: 0 });
    return list?.jumpToRow(0);
  }

  const { dealHash, asin, dealIndex: targetIndex } = request;
  const row = list?.rowOfDeal(dealIndex) ?? dealIndex;
  const matchByIndex = request.fromHomeCarousel;
  const pending = { slug, dealHash, asin, expectedIndex: row, matchByIndex, timestamp: Date.now() };
  state.setPendingDeal(pending);
  state.setPlace(slug, { row, deal: deals[dealIndex] });
  if (!list) {
    const sizes = {
      dataLength: deals.length,
      maxIndex: deals.length - 1,
      scrollDuration: Date.now() - startedAt,
    };
    const target = { dealHash, asin, category: slug, targetDealIndex: targetIndex, validIndex: dealIndex };
    return reportException(new Error('Hot deals scroll failed - ref not found'), {
      tags: { feature: 'notification_routing', error_type: 'missing_ref' },
      contexts: { notification: { ...target, refExists: false, ...sizes } },
    });
  }

  list.jumpToRow(row);
  addBreadcrumb({
    category: 'notification',
    message: 'Hot deals scroll initiated',
    level: 'info',
    data: { category: slug, dealIndex, listIndex: row, targetIndex, dealHash: dealHash?.slice(0, 8), asin },
  });
  setTimeout(() => {
    if (state.pendingDeal === pending) state.listOf(slug)?.reportViewableItems();
  }, NOTIFICATION_DISPLAY_VERDICT_MS);

  await pause(NOTIFICATION_ROUTING_SETTLE_MS);
  // Once more for a deal that has not been seen; a shopper who has swiped on is not fetched back.
  if (isCurrent() && state.pendingDeal === pending && !state.pendingDeal.userInteracted) {
    state.listOf(slug)?.returnToPlace();
  }
}
