/*
 * Shows deal rows as they look with the deals that ExampleDeals hands to its render function, edge
 * to edge and without gaps, and ends with the skeleton that stands in for a row.
 */
import { DealListItem } from '@/components/deal-card/DealListItem';
import { DealListItemSkeleton } from '@/components/deal-card/DealListItemSkeleton';
import { ExploreCardOverflowButton } from '@/components/deal-card/ExploreCardOverflowButton';

import { EXAMPLE_SOURCE, ExampleDeals } from './ExampleDeals';
import { ExampleFullBleed } from './exampleParts';

/** Rows with their menu at the top, and by turns with their actions at the foot. */
export default function LiveDealRowsExample() {
  // Places 1, 3 and so on get the share button and the foot position; for even places the spread
  // of false adds nothing. Every row gets the whole list through allDealsRef.
  return (
    <ExampleDeals>
      {(deals) => (
        <ExampleFullBleed gap={0}>
          {deals.map((deal, place) => (
            <DealListItem
              key={place}
              {...EXAMPLE_SOURCE}
              {...(place % 2 === 1 && { showShare: true, actionsPosition: 'bottom-right' })}
              deal={deal}
              allDealsRef={{ current: deals }}
              trackSurroundingDeals
              OverflowButton={ExploreCardOverflowButton}
            />
          ))}
          <DealListItemSkeleton />
        </ExampleFullBleed>
      )}
    </ExampleDeals>
  );
}
