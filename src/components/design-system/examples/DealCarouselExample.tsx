import { useTranslations } from 'use-intl';

import { DealCarousel } from '@/components/deal-card/DealCarousel';

import { doNothing, ExampleFullBleed } from './exampleParts';
import { productFixture } from './fixtures';

/** The rail tells its deals apart by their hash. */
const DEALS = [
  productFixture,
  ...['DESIGN-SYSTEM-CAROUSEL-2', 'DESIGN-SYSTEM-CAROUSEL-3'].map((asin) => ({
    ...productFixture,
    asin,
    deal_hash: asin,
  })),
];

export default function DealCarouselExample() {
  const title = useTranslations('native.designSystem')('sectionTitle');
  return (
    <ExampleFullBleed gap={24}>
      <DealCarousel title={title} deals={[]} isLoading testID="design-system-deal-carousel-loading" />
      <DealCarousel
        title={title}
        deals={DEALS}
        onDealPress={doNothing}
        testID="design-system-deal-carousel"
      />
      <DealCarousel
        title={title}
        deals={DEALS}
        hasMore
        isLoadingMore
        onEndReached={doNothing}
        testID="design-system-deal-carousel-loading-more"
      />
    </ExampleFullBleed>
  );
}
