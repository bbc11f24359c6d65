import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { NestedDealsList } from '@/components/top-deals/NestedDealsList';
import { TopDealsHeaderChrome } from '@/components/top-deals/TopDealsHeaderChrome';

import { ExampleDeals } from './ExampleDeals';
import { doNothing, ExampleFullBleed } from './exampleParts';

const STATES = ['deals', 'loading', 'empty', 'failed'].map((slug) => ({ slug, name: slug }));

export default function TopDealsListExample() {
  const { width } = useWindowDimensions();
  const [state, setState] = useState('deals');
  return (
    <ExampleFullBleed gap={0}>
      <TopDealsHeaderChrome categories={STATES} selectedCategory={state} onCategorySelect={setState} />
      <ExampleDeals>
        {(deals) => (
          <NestedDealsList
            onRetry={doNothing}
            slug={state}
            categoryDeals={state === 'deals' ? deals : []}
            isLoading={state === 'loading'}
            error={state === 'failed' ? 'HTTP 503' : null}
            windowWidth={width}
            itemHeight={540}
            analyticsSource="design_system"
            hasMore
            onEndReached={doNothing}
            onViewDeal={doNothing}
            onShare={doNothing}
            onReport={doNothing}
            onComments={doNothing}
            onCopyPromo={doNothing}
            onBrowseRelated={doNothing}
          />
        )}
      </ExampleDeals>
    </ExampleFullBleed>
  );
}
