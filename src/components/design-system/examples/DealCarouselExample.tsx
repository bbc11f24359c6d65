import { useTranslations } from 'use-intl';

import { DealCarousel } from '@/components/deal-card/DealCarousel';

import { EXAMPLE_SOURCE, ExampleDeals } from './ExampleDeals';
import { doNothing, ExampleFullBleed } from './exampleParts';

export default function DealCarouselExample() {
  const title = useTranslations('native.designSystem')('sectionTitle');
  return (
    <ExampleFullBleed gap={24}>
      <DealCarousel title={title} deals={[]} isLoading testID="design-system-deal-carousel-loading" />
      <ExampleDeals>
        {(deals) => (
          <>
            <DealCarousel
              title={title}
              deals={deals}
              onDealPress={doNothing}
              testID="design-system-deal-carousel"
            />
            <DealCarousel
              title={title}
              deals={deals.slice(-3)}
              hasMore
              isLoadingMore
              onEndReached={doNothing}
              productCardProps={EXAMPLE_SOURCE}
              testID="design-system-deal-carousel-loading-more"
            />
          </>
        )}
      </ExampleDeals>
    </ExampleFullBleed>
  );
}
