import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { PROMO_CODE_REVEAL_DURATION_MS } from './promo-code/promoCode';

export interface PromoCodeRevealController {
  /** The card whose code shows. */
  revealedKey: string | null;
  /** Shows the card's code and goes on at once. While another code shows, the request is dropped whole. */
  requestReveal: (key: string, onComplete: () => void) => void;
}

function createReveals(show: (key: string | null) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function reset() {
    clearTimeout(timer);
    timer = undefined;
    show(null);
  }

  function requestReveal(key: string, onComplete: () => void) {
    if (timer !== undefined) return;
    timer = setTimeout(reset, PROMO_CODE_REVEAL_DURATION_MS);
    show(key);
    try {
      onComplete();
    } catch (error) {
      reset();
      throw error;
    }
  }

  return { reset, requestReveal };
}

/** One code at a time among the cards that it serves; all are covered again when the screen is left or comes back. */
export function usePromoCodeRevealController(): PromoCodeRevealController {
  const [revealedKey, setRevealedKey] = useState<string | null>(null);
  const [{ reset, requestReveal }] = useState(() => createReveals(setRevealedKey));
  useFocusEffect(
    useCallback(() => {
      reset();
      return reset;
    }, [reset]),
  );
  return { revealedKey, requestReveal };
}
