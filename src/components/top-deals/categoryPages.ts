import { clamp } from '@korvanta/utils/clamp';

/** Only the collection on screen holds a list; its neighbours are empty boxes. */
export const shouldMountCategoryPage = (pageIndex: number, currentIndex: number): boolean =>
  pageIndex === currentIndex;

export const getMountedCategoryPageIndexes = (pageCount: number, currentIndex: number): number[] =>
  pageCount > 0 ? [clamp(currentIndex, 0, pageCount - 1)] : [];
