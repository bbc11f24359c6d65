import { type ComponentType, createContext, type RefObject, useContext, useEffect, useState } from 'react';

/** The native handle of a scroller, as the gesture system knows it. */
export type ScrollGestureRef = RefObject<ComponentType | null | undefined>;

export interface TopDealsCategoryPaging {
  /** Keeps the collections from being paged until the returned function is called. */
  acquireCategoryPagingLock(): () => void;
  categoryPagerGestureRef?: ScrollGestureRef;
  activeVerticalListGestureRef?: ScrollGestureRef;
}

export const CATEGORY_PAGING_SCROLL_RELEASE_DELAY_MS = 120;

export const TopDealsCategoryPagingContext = createContext<TopDealsCategoryPaging | null>(null);

/** Null outside the top tab. */
export const useTopDealsCategoryPaging = () => useContext(TopDealsCategoryPagingContext);

function createScrollLock(paging: TopDealsCategoryPaging | null) {
  let release: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function releaseNow() {
    clearTimeout(timer);
    release?.();
    release = undefined;
  }

  return {
    beginScroll() {
      clearTimeout(timer);
      release ??= paging?.acquireCategoryPagingLock();
    },
    /** Waits a moment, so that the momentum after a drag keeps the same lock. */
    endScroll() {
      clearTimeout(timer);
      if (release) timer = setTimeout(releaseNow, CATEGORY_PAGING_SCROLL_RELEASE_DELAY_MS);
    },
    releaseNow,
  };
}

/** The paging lock for one scroller, released at the latest when that unmounts. The operations never change. */
export function useTopDealsCategoryPagingScrollLock() {
  const paging = useTopDealsCategoryPaging();
  const [lock] = useState(() => createScrollLock(paging));
  useEffect(() => lock.releaseNow, [lock]);
  return lock;
}
