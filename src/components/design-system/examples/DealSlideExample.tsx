import { View } from 'react-native';

import { DealSlide } from '@/components/deal-slide/DealSlide';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { ExampleDeals } from './ExampleDeals';
import { doNothing, ExampleFullBleed } from './exampleParts';

/** The deal with all that the detail form can show; other deals stand in for its variants and its offer. */
function inFull([deal, ...others]: ProductDeal[]): ProductDeal {
  const { marketplace_id, currency, asin, title, new_price } = deal!;
  const offer = { marketplace_id, currency, asin, product_id: asin, condition: 'renewed' };
  return {
    ...deal!,
    condition: 'new',
    description: title.replaceAll(', ', '\n'),
    variants: others.slice(0, 4),
    condition_offers: [{ ...offer, discounted_price: (new_price ?? 0) * 0.8 }],
  };
}

export default function DealSlideExample() {
  return (
    <ExampleFullBleed gap={0}>
      <ExampleDeals>
        {(deals) => {
          const deal = inFull(deals);
          return (
            <View style={{ height: 680 }}>
              <DealSlide
                deal={deal}
                variants={deal.variants}
                similarItems={deals.slice(5)}
                onViewDeal={doNothing}
                onShare={doNothing}
                onReport={doNothing}
                onComments={doNothing}
                onCopyCode={doNothing}
              />
            </View>
          );
        }}
      </ExampleDeals>
    </ExampleFullBleed>
  );
}
