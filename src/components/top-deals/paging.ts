/** Paged lists stay where they are when their data changes. */
export const PAGED_SCROLL_MAINTAIN_VISIBLE_CONTENT_POSITION = Object.freeze({ disabled: true });

/** On whole pixels, or the pages would drift from their snap points. */
export const getAndroidPagedItemHeight = (height: number, pixelRatio: number): number =>
  Math.round(height * pixelRatio) / pixelRatio;

/** Android cuts the interval off at whole pixels: a thousandth more keeps it from losing one. */
export const getAndroidSnapInterval = (height: number, pixelRatio: number): number =>
  (Math.round(height * pixelRatio) + 0.001) / pixelRatio;
