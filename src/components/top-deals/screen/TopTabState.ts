import type { ScrollGestureRef } from '@/hooks/useTopDealsCategoryPaging';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { createScrollPositionStorage, type TopTabScrollPosition } from './storedPosition';
import type { DealsListHandle } from '../DealsList';
import type { ListPlace } from '../dealsListRows';
import type { PendingNotificationDeal } from '../routing/displayVerdict';

interface TopTabPlace extends ListPlace {
  /** The deal on screen or, on a card, the one before it: a refresh reaches at least that far. */
  lastSeen?: ProductDeal;
}

/** After a drag, a phone's list rests for a moment before it glides on to the next deal. */
const GLIDE_DELAY_MS = 120;
/** Android tells no end of a drag that the system has taken over. */
const LONGEST_SWIPE_MS = 5000;

/** What the tab's handlers and timers share. It changes with every swipe, and nothing is drawn from it. */
export class TopTabState {
  readonly stored = createScrollPositionStorage();
  readonly listGestureRef: ScrollGestureRef;
  /** The collection of the place that the tab begins at. */
  readonly openingSlug: string | undefined;
  /** The deal that a link has scrolled to, until it is known whether the shopper sees it. */
  pendingDeal: PendingNotificationDeal | undefined;
  /** Gives up a link, from its arrival until its scroll has settled. */
  endRouting: (() => void) | undefined;
  private list: DealsListHandle | null = null;
  private readonly places = new Map<string, TopTabPlace>();
  private isMoving = false;
  private restTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly waitingForRest: (() => void)[] = [];

  /** `goesOn` has the tab begin at the stored place. */
  constructor(goesOn: boolean) {
    const stored = goesOn ? this.stored.getScrollPosition() : null;
    if (stored) this.returnTo(stored);
    this.openingSlug = stored?.categorySlug;
    const getScroller = () => this.list?.getScroller();
    this.listGestureRef = {
      get current() {
        return getScroller();
      },
    };
  }

  readonly holdList = (list: DealsListHandle | null) => {
    this.list = list;
    if (!list) this.followScroll({ isUserInteracting: false });
  };

  /** Only the collection on screen has one. */
  listOf(slug: string): DealsListHandle | undefined {
    return this.list?.slug === slug ? this.list : undefined;
  }

  readonly placeOf = (slug: string) => this.places.get(slug);

  setPlace(slug: string, place: TopTabPlace): void {
    this.places.set(slug, place);
  }

  /** A place of this visit is newer than any that is stored, and its list stays on it by itself. */
  returnTo({ categorySlug: slug, verticalIndex: row, dealAsin, dealHash }: TopTabScrollPosition): void {
    if (this.placeOf(slug)) return;
    this.setPlace(slug, { row, deal: { asin: dealAsin, deal_hash: dealHash } });
    this.listOf(slug)?.returnToPlace();
  }

  /**
   * Scrolls the list forward to the row before a deal, never back. Call the returned function to go on to the deal
   * itself.
   */
  approach(slug: string, dealIndex: number | null): ((animated: boolean) => void) | undefined {
    const list = this.listOf(slug);
    if (!list || dealIndex === null) return undefined;
    const row = list.rowOfDeal(dealIndex);
    const shownRow = () => this.placeOf(slug)?.row ?? 0;
    if (shownRow() >= row) return undefined;
    if (shownRow() < row - 1) list.jumpToRow(row - 1);
    return (animated) => (shownRow() === row - 1 ? list.scrollToNext(animated) : list.jumpToRow(row));
  }

  savePlace(categorySlug: string): void {
    const { row = 0, deal } = this.placeOf(categorySlug) ?? {};
    const names = { dealAsin: deal?.asin ?? '', dealHash: deal?.deal_hash ?? '' };
    this.stored.saveScrollPosition({ categorySlug, verticalIndex: row, ...names });
  }

  /** The shopper has begun to scroll: from now on a link no longer decides what is on screen. */
  readonly noteDrag = () => {
    if (this.pendingDeal) this.pendingDeal.userInteracted = true;
  };

  setRouting(endRouting: (() => void) | undefined): void {
    this.endRouting = endRouting;
  }

  setPendingDeal(deal: PendingNotificationDeal | undefined): void {
    this.pendingDeal = deal;
  }

  readonly followScroll = ({ isUserInteracting }: { isUserInteracting: boolean }) => {
    if (!isUserInteracting && !this.isMoving) return;
    this.isMoving = true;
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(this.rest, isUserInteracting ? LONGEST_SWIPE_MS : GLIDE_DELAY_MS);
  };

  /** Runs the task now or, while the list moves, when it has come to rest. */
  whenAtRest(task: () => void): void {
    if (this.isMoving) this.waitingForRest.push(task);
    else task();
  }

  private readonly rest = () => {
    this.isMoving = false;
    for (const task of this.waitingForRest.splice(0)) task();
  };
}
