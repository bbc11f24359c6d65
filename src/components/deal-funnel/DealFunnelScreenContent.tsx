import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { ControlledFiltersSheet } from '@/components/filters/FiltersBottomSheet';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { pushOnce } from '@/lib/navigation/moves';
import { parseEntryPath } from '@/lib/navigation/parseEntryPath';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';

import { BrandFunnelActionsSheet } from './BrandFunnelActionsSheet';
import { DealFunnelHeader } from './DealFunnelHeader';
import { DealFunnelLoadingSkeleton } from './DealFunnelLoadingSkeleton';
import { EmptyFunnel } from './page/EmptyFunnel';
import { FunnelNotice } from './page/FunnelNotice';
import { FunnelPager } from './page/FunnelPager';
import { browsingText, type FunnelRoute, isAvailableIn } from './page/funnelRoute';
import { useCompleteNotificationRouting } from './page/useCompleteNotificationRouting';
import { useDealBack } from './page/useDealBack';
import { type FunnelOpening, useFunnelRoute } from './page/useFunnelRoute';
import { useReturnAfterMarketSwitch } from './page/useReturnAfterMarketSwitch';
import { useFunnelFeed } from './useFunnelFeed';

interface DealFunnelProps {
  /** Given on a brand's page, where it may be empty. */
  brandFilterQuery?: string;
  /** The slides offer nothing related. */
  fullPage?: boolean;
}

/** The deal page: the deal of the address, and an endless pager of related ones. */
export function DealFunnelScreenContent(props: DealFunnelProps) {
  const opening = useFunnelRoute();
  const market = useMarketplaceCapabilities();
  return isAvailableIn(market, opening.route) ? (
    <AvailableDealFunnelScreenContent {...opening} {...props} />
  ) : (
    <OtherMarket route={opening.route} />
  );
}

function OtherMarket({ route }: { route: FunnelRoute }) {
  useCompleteNotificationRouting(true, route);
  useReturnAfterMarketSwitch(route);
  return (
    <View style={styles.screen}>
      <FunnelNotice kind="empty" onBack={useDealBack()} />
    </View>
  );
}

function AvailableDealFunnelScreenContent({
  route,
  pressedDeal,
  context,
  forgetShown,
  brandFilterQuery,
  fullPage,
}: DealFunnelProps & FunnelOpening) {
  const { asin, dealHash, platform, shown, collectionSlug } = route;
  const t = useTranslations('components.deals.dealFunnel');
  const common = useTranslations('common');
  const insets = useSafeAreaInsets();
  const { headerTopInset, contentInsets } = useWindowContentLayout();
  const explore = context?.source === 'explore' ? context : undefined;
  const feed = useFunnelFeed({
    ...(shown ? { dealHash: shown } : { asin, dealHash, platform }),
    collectionSlug,
    brandFilterQuery,
    brandName: route.brandName,
    singleItem: route.singleItem === 'true',
    exploreQuery: explore && (explore.query ?? ''),
    exploreVariant: explore?.exploreVariant,
    initialFeed: context?.deals,
    continuation: context?.source === 'collection' ? context.continuation : undefined,
    initialDeal: pressedDeal,
  });

  // Where the deal that was left is gone, the page begins with its own.
  const isShownGone = Boolean(shown && feed.error && !feed.canRetry);
  const beginWithOwn = useEffectEvent(forgetShown);
  useLayoutEffect(() => {
    if (isShownGone) beginWithOwn();
  }, [isShownGone]);

  const page = useRef<View>(null);
  const [pageHeight, setPageHeight] = useState(0);
  const [isInOwnList, setIsInOwnList] = useState(true);
  const [brandSheet, setBrandSheet] = useState<'actions' | 'filters'>();
  const goBack = useDealBack(route.backPath, route.backBehavior === 'history');
  useCompleteNotificationRouting(!feed.isLoading && pageHeight > 0, route);

  // Measured before the first paint, so that a pressed deal stands without a placeholder flashing up. A covered
  // page has no height in a browser, and keeps the one that it had.
  const measured = (height: number) => height > 0 && setPageHeight(height);
  useLayoutEffect(() => void measured(page.current?.getBoundingClientRect().height ?? 0), []);

  const entryPath = parseEntryPath(route.from);
  const brandName = brandFilterQuery === undefined ? undefined : route.brandName;
  const { isCollectionFallback } = feed;
  const collection = browsingText(route, { source: context?.source, isInOwnList, isCollectionFallback }, t);

  function body() {
    if (feed.isLoading || pageHeight === 0) {
      return <DealFunnelLoadingSkeleton topInset={insets.top} bottomInset={insets.bottom} />;
    }
    if (feed.error) {
      return <FunnelNotice kind="failed" onBack={goBack} onRetry={feed.canRetry ? feed.retry : undefined} />;
    }
    if (feed.items.length === 0) return <EmptyFunnel onBack={goBack} onRetry={feed.retry} />;
    return (
      <FunnelPager
        key={feed.id}
        feed={feed}
        pageHeight={pageHeight}
        entryPath={entryPath.length > 0 ? entryPath : ['deal_funnel']}
        collectionSlug={collectionSlug}
        offersRelated={!fullPage}
        onOriginChange={(origin) => setIsInOwnList(origin === 'seed' || origin === 'contextual')}
      />
    );
  }

  return (
    <View style={styles.screen}>
      <View
        ref={page}
        onLayout={({ nativeEvent }) => measured(nativeEvent.layout.height)}
        style={[styles.screen, { marginLeft: contentInsets.left, marginRight: contentInsets.right }]}
      >
        <DealFunnelHeader
          topInset={headerTopInset}
          leftInset={insets.left - contentInsets.left}
          rightInset={insets.right - contentInsets.right}
          browsingLabel={collection && t('browsing', { collection })}
          brandName={brandName}
          goBackLabel={common('goBack')}
          searchLabel={common('searchDeals')}
          brandActionsLabel={brandName && t('brandOptions', { brand: brandName })}
          onBack={goBack}
          onSearch={() => pushOnce('/search-landing')}
          onBrandActions={() => setBrandSheet('actions')}
        />
        {body()}
      </View>
      {!!brandName && (
        <BrandFunnelActionsSheet
          visible={brandSheet === 'actions'}
          brandName={brandName}
          brandSlug={route.brandSlug ?? slugifyBrandName(brandName)}
          onClose={() => setBrandSheet(undefined)}
          onFilter={() => setBrandSheet('filters')}
        />
      )}
      {!!brandName && (
        <ControlledFiltersSheet
          includeSorting
          visible={brandSheet === 'filters'}
          onClose={() => setBrandSheet(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#FFFFFF' } });
