/** The value, held between two bounds. Where they cross, the lower one holds. Not for worklets. */
export const clamp = (value: number, low: number, high: number): number =>
  Math.max(low, Math.min(value, high));
