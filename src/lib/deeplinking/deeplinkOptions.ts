export interface DealDeeplinkOptions {
  /** False for a preview, which must not count as a visit. */
  recordVisit?: boolean;
  /** The collection that the deal was opened from. */
  collectionSlug?: string;
  /** The shopper's way to the deal. */
  sourcePathBreakdown?: string[];
  /** Called when the link had to be made on the device. */
  onOrganicFallback?: (fallback: { tag: string; platform: string }) => void;
}
