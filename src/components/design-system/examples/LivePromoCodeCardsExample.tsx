/*
 * Shows promo code cards with supplied deals, in a wrapping row sized from the window width. The
 * reveal controller holds one key for all the cards, so revealing one hides the one before it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getResponsivePromoCardGeometry } from '@/components/deal-card/productCardPresets';
import { PromoCodeDealCard } from '@/components/deal-card/PromoCodeDealCard';
import { usePromoCodeRevealController } from '@/components/deal-card/usePromoCodeRevealController';

import { EXAMPLE_SOURCE, ExampleDeals } from './ExampleDeals';
import { SAMPLE_PROMO_CODE } from './exampleParts';

/** Three cards that share a controller, and one that stays revealed. */
export default function LivePromoCodeCardsExample() {
  const geometry = getResponsivePromoCardGeometry(useWindowDimensions().width);
  // Keys are the places as strings, the same in the request and the comparison. Place 3 counts as
  // revealed whatever the key is. A deal without a code of its own gets the sample one, so each
  // card has something to reveal.
  const { revealedKey, requestReveal } = usePromoCodeRevealController();
  return (
    <ExampleDeals>
      {(deals) => (
        <View style={styles.cards}>
          {deals.slice(0, 4).map((deal, place) => (
            <PromoCodeDealCard
              key={place}
              {...EXAMPLE_SOURCE}
              {...geometry}
              deal={{ ...deal, promo_code: deal.promo_code || SAMPLE_PROMO_CODE }}
              revealed={place === 3 || revealedKey === String(place)}
              onReveal={(onComplete) => requestReveal(String(place), onComplete)}
            />
          ))}
        </View>
      )}
    </ExampleDeals>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20 },
});
