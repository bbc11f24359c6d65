import { FlashList, type FlashListRef, type ViewToken } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { PixelRatio } from 'react-native';

import { PromoCodeFlow, type PromoCodeFlowHandle } from '@/components/deal-handoff/PromoCodeFlow';
import { createSeedImageGate } from '@/components/deal-slide/seedImageGate';
import { SnapScroller } from '@/components/design-system/SnapScroller';
import {
  getAndroidPagedItemHeight,
  getAndroidSnapInterval,
  PAGED_SCROLL_MAINTAIN_VISIBLE_CONTENT_POSITION,
} from '@/components/top-deals/paging';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStableHandler } from '@/hooks/useStableHandler';
import { isSameProduct } from '@korvanta/utils/deals/dealKeys';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { FunnelDealSlide } from './FunnelDealSlide';
import { useSlideActions } from './useSlideActions';
import type { FunnelItem, FunnelOrigin } from '../feed/funnelItems';
import { FunnelMoreSheet, type FunnelMoreSheetHandle } from '../FunnelMoreSheet';
import type { useFunnelFeed } from '../useFunnelFeed';

interface FunnelPagerProps {
  feed: ReturnType<typeof useFunnelFeed>;
  pageHeight: number;
  entryPath: string[];
  collectionSlug?: string;
  offersRelated: boolean;
  onOriginChange: (origin: FunnelOrigin) => void;
}

const VIEWABILITY = { itemVisiblePercentThreshold: 60, minimumViewTime: 0 };
const keyOf = ({ deal }: FunnelItem) => `funnel-${deal.asin || deal.id}-${deal.deal_hash}`;

/** The slides, one for each swipe, and the sheets that they open. */
export function FunnelPager({
  feed,
  pageHeight,
  entryPath,
  collectionSlug,
  offersRelated,
  onOriginChange,
}: FunnelPagerProps) {
  const { items, loadingVariantHashes, swapDeal } = feed;
  const { track } = useAnalytics();
  const animated = !useReducedMotion();
  const list = useRef<FlashListRef<FunnelItem>>(null);
  const codeFlow = useRef<PromoCodeFlowHandle>(null);
  const moreSheet = useRef<FunnelMoreSheetHandle>(null);
  const activeIndex = useRef(0);
  const [gate] = useState(createSeedImageGate);
  const { actions, isSharing } = useSlideActions(entryPath, collectionSlug, codeFlow);
  const fittingHeight = getAndroidPagedItemHeight(pageHeight, PixelRatio.get());
  const [{ itemHeight, firstIndex }, setPaging] = useState({ itemHeight: fittingHeight, firstIndex: 0 });

  useEffect(() => gate.start(), [gate]);

  // The list remembers the heights of slides that it no longer draws. A window that is turned or resized
  // therefore gets a new one, which opens on the same deal.
  useEffect(() => {
    if (fittingHeight === itemHeight) return;
    const firstIndex = activeIndex.current;
    const frame = requestAnimationFrame(() => setPaging({ itemHeight: fittingHeight, firstIndex }));
    return () => cancelAnimationFrame(frame);
  }, [fittingHeight, itemHeight]);

  const followVisible = useStableHandler(({ viewableItems }: { viewableItems: ViewToken<FunnelItem>[] }) => {
    const { index, item } = viewableItems.find((token) => token.index !== null) ?? {};
    if (typeof index !== 'number' || !item) return;
    if (index > 0) gate.release();
    activeIndex.current = index;
    feed.trackActiveIndex(index);
    onOriginChange(item.origin);
    const { asin, deal_hash } = item.deal;
    track('viewed_funnel_item', { position: index, origin: item.origin, deal: { asin, deal_hash } });
  });

  const browseRelated = useStableHandler((deal: ProductDeal, index: number) =>
    moreSheet.current?.present(deal, index),
  );

  /** On the next frame, when the list holds all its slides. */
  const scrollTo = (index: number, glides: boolean) =>
    requestAnimationFrame(() =>
      list.current?.scrollToOffset({ offset: index * itemHeight, animated: glides }),
    );

  function goToSimilar(deal: ProductDeal) {
    const known = items.findIndex((item) => isSameProduct(item.deal, deal));
    const index = known >= 0 ? known : activeIndex.current + 1;
    if (known < 0) feed.insertAfter(activeIndex.current, deal, 'similar');
    scrollTo(index, animated);
  }

  return (
    <>
      <FlashList
        key={itemHeight}
        ref={list}
        // Opened on a later slide, it would guess the heights of those before it and stand between two pages.
        onLoad={() => firstIndex > 0 && scrollTo(firstIndex, false)}
        data={items}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <FunnelDealSlide
            item={item}
            index={index}
            itemHeight={itemHeight}
            actions={actions}
            isSharing={isSharing}
            isLoadingVariants={loadingVariantHashes.has(item.deal.deal_hash ?? '')}
            seedImageGate={gate}
            onVariantSelect={swapDeal}
            onBrowseRelated={offersRelated ? browseRelated : undefined}
          />
        )}
        renderScrollComponent={SnapScroller}
        snapToInterval={getAndroidSnapInterval(itemHeight, PixelRatio.get())}
        maintainVisibleContentPosition={PAGED_SCROLL_MAINTAIN_VISIBLE_CONTENT_POSITION}
        drawDistance={200}
        viewabilityConfig={VIEWABILITY}
        onViewableItemsChanged={followVisible}
        onScrollBeginDrag={gate.release}
        onEndReached={feed.loadMore}
        onEndReachedThreshold={0.5}
        // The end is reported once. After pages that failed, a swipe on the last slide asks again.
        onTouchEnd={() => activeIndex.current === items.length - 1 && feed.loadMore()}
        testID="deal-funnel-pager"
      />
      <PromoCodeFlow
        ref={codeFlow}
        onViewDeal={(deal) =>
          actions.onViewDeal(deal, items.find((item) => isSameProduct(item.deal, deal))?.origin)
        }
      />
      <FunnelMoreSheet ref={moreSheet} onVariantSelect={swapDeal} onSimilarSelect={goToSimilar} />
    </>
  );
}
