import { View } from 'react-native';

import { DealListItem, type DealListItemProps } from '@/components/deal-card/DealListItem';
import { ExploreCardOverflowButton } from '@/components/deal-card/ExploreCardOverflowButton';
import { DealListSkeleton } from '@/components/deal-list/DealListSkeleton';
import { DebugIndex } from '@/components/deal-list/DebugIndex';
import { NothingFound } from '@/components/deal-list/NothingFound';
import { DealsError } from '@/components/design-system/empty-states/DealsError';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';

import type { HomeContentSection } from '../homeContentSections';
import { HOME_SHELF_GAP } from '../homeLayout';
import type { HomeRow } from '../homeRows';
import { HomeCategoryFiltersRowView } from './HomeCategoryFiltersRowView';
import { type FilterBar, HomeFiltersRowView } from './HomeFiltersRowView';
import { RestingSection } from './RestingSection';

export interface HomeRowInputs {
  sections: readonly HomeContentSection[];
  bar: FilterBar;
  showUpdating: boolean;
  handleRefresh: () => void;
  /** What the deal page needs to go on where the feed stands. */
  funnel: Pick<
    DealListItemProps,
    'allDealsRef' | 'funnelQuery' | 'funnelFilterCount' | 'funnelExploreVariant'
  >;
}

interface HomeRowRendererProps {
  row: HomeRow;
  /** The list would draw its pinned row a second time, but the filter bar has a copy of its own. */
  isPinnedCopy: boolean;
  inputs: HomeRowInputs;
}

export function HomeRowRenderer({ row, isPinnedCopy, inputs }: HomeRowRendererProps) {
  const { sections, bar, showUpdating, handleRefresh, funnel } = inputs;
  switch (row._type) {
    case 'listItem':
      return (
        <>
          <DealListItem
            {...funnel}
            deal={row.item}
            trackSurroundingDeals
            funnelSource="explore"
            OverflowButton={ExploreCardOverflowButton}
            overflowPosition={row.dealIndex}
          />
          <DebugIndex index={row.dealIndex} />
        </>
      );
    case 'homeContent':
      return (
        <RestingSection isPassed={bar.handoff.showCompactSearch}>
          <SectionErrorBoundary key={row.sectionKey} name={row.sectionKey}>
            {sections[row.sectionIndex]?.element}
          </SectionErrorBoundary>
        </RestingSection>
      );
    case 'sectionHeading':
      return <View style={{ height: HOME_SHELF_GAP }} />;
    case 'dealFilters':
      return isPinnedCopy ? null : <HomeFiltersRowView bar={bar} isPinnedCopy={false} />;
    case 'categoryFilters':
      return <HomeCategoryFiltersRowView handoff={bar.handoff} showUpdating={showUpdating} />;
    case 'error':
      return <DealsError handleRefresh={handleRefresh} />;
    case 'emptyState':
      return <NothingFound />;
    case 'loading':
      return <DealListSkeleton />;
    case 'card':
      return row.element;
  }
}
