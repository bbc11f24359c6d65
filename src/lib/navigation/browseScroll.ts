const MOST_POSITIONS = 50;
/** A list that comes this near to its old place is there. */
const REACH_TOLERANCE = 24;

/** In the order of their last save, oldest first. */
const positions = new Map<string, number>();

export function saveBrowseScrollPosition(key: string, offset: number): void {
  if (!Number.isFinite(offset) || offset < 0) return;
  positions.delete(key);
  positions.set(key, offset);
  if (positions.size > MOST_POSITIONS) positions.delete(positions.keys().next().value!);
}

export const getBrowseScrollPosition = (key: string): number | undefined => positions.get(key);

export const clearBrowseScrollPositions = (): void => positions.clear();

export interface BrowseScrollPositionStore {
  getPosition(key: string): number | undefined;
  savePosition(key: string, offset: number): void;
}

export const browseScrollPositions: BrowseScrollPositionStore = {
  getPosition: getBrowseScrollPosition,
  savePosition: saveBrowseScrollPosition,
};

export type BrowseScrollController = ReturnType<typeof createBrowseScrollRestoration>;

/**
 * Brings one list back to where the shopper left it, again with each page while that place lies beyond its end.
 * It saves only once the shopper has moved the list, so that a list on its way back overwrites nothing.
 */
export function createBrowseScrollRestoration(
  firstKey: string,
  store: BrowseScrollPositionStore,
  { maxRestoreAttempts = 8 } = {},
) {
  let key = firstKey;
  /** The offset to return to; unset once the list is there, or has given up. */
  let target = store.getPosition(firstKey);
  let attempts = 0;
  let moreMayFollow = true;
  let isSaving = false;

  return {
    isRestorePending: () => target !== undefined,

    cancelRestore() {
      target = undefined;
    },

    setKey(nextKey: string) {
      if (nextKey !== key) isSaving = false;
      key = nextKey;
    },

    handleScrollBeginDrag() {
      target = undefined;
      isSaving = true;
    },

    handleScroll(offset: number) {
      if (target === undefined) {
        if (isSaving) store.savePosition(key, offset);
      } else if (offset + REACH_TOLERANCE >= target || !moreMayFollow || attempts >= maxRestoreAttempts) {
        target = undefined;
      }
    },

    handleContentReady(content: { contentLength: number; hasMore: boolean }): { scrollToOffset?: number } {
      if (target === undefined || content.contentLength === 0) return {};
      if (attempts >= maxRestoreAttempts) {
        target = undefined;
        return {};
      }
      attempts += 1;
      moreMayFollow = content.hasMore;
      return { scrollToOffset: target };
    },
  };
}
