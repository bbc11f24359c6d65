/** Only the collection on screen holds a list; its neighbours are empty boxes. */
export const shouldMountCategoryPage = (pageIndex: number, currentIndex: number): boolean =>
  pageIndex === currentIndex;

export const getMountedCategoryPageIndexes = (pageCount: number, currentIndex: number): number[] =>
  pageCount > 0 ? [Math.max(0, Math.min(currentIndex, pageCount - 1))] : [];
