import { inSystemLanguage } from './inSystemLanguage.web';
import { showSystemAlert } from './showSystemAlert';

const TEXTS = {
  en: {
    title: 'Rate Korvanta',
    message: 'On a phone, the store asks for a review here.',
    later: 'Not now',
    rate: 'Rate',
  },
  de: {
    title: 'Korvanta bewerten',
    message: 'Auf dem Handy fragt hier der Store nach einer Bewertung.',
    later: 'Nicht jetzt',
    rate: 'Bewerten',
  },
  es: {
    title: 'Valora Korvanta',
    message: 'En el teléfono, la tienda pide aquí una valoración.',
    later: 'Ahora no',
    rate: 'Valorar',
  },
};

export const isStoreReviewAvailable = async (): Promise<boolean> => true;

/** A browser has no store: this asks in its place and, as the store's question does, completes once it is gone. */
export const requestStoreReview = (): Promise<void> =>
  new Promise((resolve) => {
    const texts = inSystemLanguage(TEXTS);
    showSystemAlert(texts.title, texts.message, [
      { text: texts.later, style: 'cancel', onPress: resolve },
      { text: texts.rate, onPress: resolve },
    ]);
  });
