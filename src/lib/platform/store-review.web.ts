import { showSystemAlert } from './system-alert';

export const isStoreReviewAvailable = async (): Promise<boolean> => true;

/** A browser has no store: this asks in its place and, as the store's question does, completes once it is gone. */
export const requestStoreReview = (): Promise<void> =>
  new Promise((resolve) =>
    showSystemAlert('Rate Korvanta', 'On a phone, the store asks for a review here.', [
      { text: 'Not now', style: 'cancel', onPress: resolve },
      { text: 'Rate', onPress: resolve },
    ]),
  );
