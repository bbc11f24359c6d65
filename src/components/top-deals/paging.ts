/** On whole pixels, or the pages would drift from their snap points. */
export const getAndroidPagedItemHeight = (height: number, pixelRatio: number): number =>
  Math.round(height * pixelRatio) / pixelRatio;
