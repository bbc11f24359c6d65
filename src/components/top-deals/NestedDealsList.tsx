import { View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ContentState } from '@/components/design-system/ContentState';
import { useHiddenStores } from '@/hooks/useHiddenStores';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { DealsList, type DealsListProps } from './DealsList';
import { LoadingTopDeals } from './list/LoadingTopDeals';

interface NestedDealsListProps extends Omit<DealsListProps, 'deals'> {
  categoryDeals: readonly ProductDeal[];
  isLoading: boolean;
  /** What to tell the shopper; empty while nothing has failed. */
  error?: string | null;
  onRetry: () => void;
}

/** The page of one collection: its deals, or why there are none. */
export function NestedDealsList({ categoryDeals, isLoading, error, onRetry, ...list }: NestedDealsListProps) {
  const common = useTranslations('common');
  const preferences = useTranslations('components.dealPreferences');
  const hidden = useHiddenStores();
  if (categoryDeals.length > 0 && !isLoading) {
    // Another height takes a new list, which opens on the shopper's place.
    return <DealsList key={`${list.slug} ${list.itemHeight}`} deals={categoryDeals} {...list} />;
  }

  const { hasMore, onEndReached } = list;
  const page = { width: list.windowWidth, height: list.itemHeight };
  if (isLoading || list.loadingMore) {
    return (
      <View style={page}>
        <LoadingTopDeals />
      </View>
    );
  }
  const lookForMore = hasMore && onEndReached && { label: preferences('loadMore'), onPress: onEndReached };
  return error ? (
    <ContentState
      kind="error"
      placement="section"
      title={error}
      description={common('retryDescription')}
      action={{ label: common('tryAgain'), onPress: onRetry }}
      style={page}
      testID="top-deals-error-state"
    />
  ) : (
    <ContentState
      kind="empty"
      placement="section"
      title={common('noDealsFound')}
      description={hidden?.reason ?? common('noDealsDescription')}
      action={(!hidden?.isWholePage && lookForMore) || hidden?.wayOn}
      style={page}
      testID="top-deals-empty-state"
    />
  );
}
