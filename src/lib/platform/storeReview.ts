import * as StoreReview from 'expo-store-review';

/** Whether the store can ask for a review within the app. To be asked before `requestStoreReview`. */
export const isStoreReviewAvailable = (): Promise<boolean> => StoreReview.isAvailableAsync();

/** The store decides whether it shows its question, and never tells the answer. */
export const requestStoreReview = (): Promise<void> => StoreReview.requestReview();
