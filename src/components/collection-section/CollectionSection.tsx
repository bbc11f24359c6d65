import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { router } from 'expo-router';
import { memo, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ProductCard } from '@/components/deal-card/ProductCard';
import { PromoCodeDealCard } from '@/components/deal-card/PromoCodeDealCard';
import { getShelfGeometry } from '@/components/deal-card/shelfGeometry';
import {
  type PromoCodeRevealController,
  usePromoCodeRevealController,
} from '@/components/deal-card/usePromoCodeRevealController';
import { useAnalytics } from '@/hooks/useAnalytics';
import { buildDealCardClickEvent, resolveSearchClickAttribution } from '@/lib/analytics/dealCardClick';
import { guarded } from '@/lib/guarded';
import { useSeasonalBadges } from '@/stores/seasonal-badge-store';
import type { Collection } from '@korvanta/api';
import { alignSourcePathBreakdown } from '@korvanta/utils/deals/dealAnalytics';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { CollectionCTAItem } from './CollectionCTAItem';
import { ShelfHeader, type ShelfHeaderProps } from './parts/ShelfHeader';
import { LoadMoreIndicator, ShelfRail, ShelfRailSkeleton } from './ShelfRail';
import {
  callToActionKey,
  choosePreset,
  type PresetChoice,
  shelfSource,
  SHORT_RAIL_LENGTH,
  TOP_DEALS_SLUG,
  topDealClickEvent,
  topTabParams,
} from './shelfRules';
import { useCollectionSectionQuery } from './useCollectionSectionQuery';

interface CollectionSectionProps extends ShelfHeaderProps, PresetChoice {
  limit?: number;
  showNavigation?: boolean;
  enableInfiniteScroll?: boolean;
  isCustomCollection?: boolean;
  /** Where "View All" leads. */
  onSelect?: (collection: Collection) => void;
  /** In place of opening the deal's page. */
  onDealPress?: (deal: ProductDeal, index: number) => void;
  /** With fewer deals there is no shelf. */
  minNumDeals?: number;
  initialDeals?: ProductDeal[];
  analyticsSource?: string;
  /** Each new value but 0 starts the shelf anew. */
  refreshTrigger?: number;
  /** Five deals and a card that leads to all. */
  useMinimalCard?: boolean;
  /** Five deals and a card that leads to all, for a brand's shelf. */
  showCTACard?: boolean;
  ctaCardColor?: string;
  brandNameCategory?: string;
  hideTitle?: boolean;
  /** For a screen whose shelves show one code between them. */
  promoRevealController?: PromoCodeRevealController;
}

const CALL_TO_ACTION = { _type: 'cta' } as const;
type RailItem = ProductDeal | typeof CALL_TO_ACTION;
const isDeal = (item: RailItem): item is ProductDeal => item !== CALL_TO_ACTION;
const itemType = (item: RailItem) => (isDeal(item) ? 'deal' : 'cta');
const AT_ONCE = { minimumViewTime: 0 };

/** A collection as a titled row of cards. One that has failed, or has too few deals, is not there. */
export const CollectionSection = memo(function CollectionSection(props: CollectionSectionProps) {
  const {
    slug,
    title,
    limit = 10,
    showNavigation = true,
    enableInfiniteScroll = true,
    isCustomCollection = true,
  } = props;
  const { analyticsSource, brandNameCategory, onSelect, onDealPress, showCTACard = false } = props;
  const t = useTranslations('components.collectionCTAItem');
  const analytics = useAnalytics();
  const seasonalBadges = useSeasonalBadges();
  const ownReveals = usePromoCodeRevealController();
  const reveals = props.promoRevealController ?? ownReveals;
  const rail = useRef<FlashListRef<RailItem>>(null);
  const [isEndInView, setIsEndInView] = useState(false);

  const preset = choosePreset(props);
  const geometry = getShelfGeometry(preset, useWindowDimensions().width, props.headerDensity);
  const { cardWidth, layout } = geometry;
  const isEndless = enableInfiniteScroll && !props.useMinimalCard;
  const { deals, isLoading, isFetchingNextPage, loadNextPage, prefetchOnInteraction } =
    useCollectionSectionQuery({
      slug,
      limit,
      initialDeals: props.initialDeals,
      infiniteScrollEnabled: isEndless,
      cardWidth,
      cardVariant: 'default',
      refreshTrigger: props.refreshTrigger,
    });

  const isTopDeals = slug === TOP_DEALS_SLUG;
  const isShort = preset === 'ranked-carousel' || props.useMinimalCard || showCTACard;
  const items: readonly RailItem[] = isShort ? [...deals.slice(0, SHORT_RAIL_LENGTH), CALL_TO_ACTION] : deals;
  useEffect(() => {
    if (isTopDeals && rail.current?.getLayout(0)) rail.current.recomputeViewableItems();
  }, [isTopDeals, items.length]);

  const source = shelfSource(slug);
  const sourcePath = [analyticsSource, brandNameCategory, source].filter((step) => step !== undefined);

  function viewAll() {
    analytics.track('clicked_collection', {
      collection_slug: slug,
      source: analyticsSource,
      source_path_breakdown: sourcePath,
      action: 'view_all_button',
    });
    onSelect?.({ slug, title, image: '', buttonLabel: '', badge: '', isCustomCollection });
  }

  function pressDeal(deal: ProductDeal, index: number) {
    if (isTopDeals) {
      analytics.track('clicked_deal_card', topDealClickEvent(deal, index));
      return router.navigate({ pathname: '/(tabs)/top', params: topTabParams(deal, index) });
    }
    onDealPress?.(deal, index);
    guarded('[CollectionSection] deal click tracking failed:', () => {
      const click = {
        deal,
        analyticsSource: source,
        sourcePathBreakdown: alignSourcePathBreakdown(source, sourcePath),
      };
      const event = buildDealCardClickEvent({
        ...click,
        searchAnalytics: resolveSearchClickAttribution(click),
      });
      analytics.track('clicked_deal_card', { ...event, carousel_position: index });
    });
  }

  const keyOf = (item: RailItem, index: number) =>
    isDeal(item) ? `${slug}-${item.asin || item.deal_hash || item.id || `item-${index}`}` : `cta-${slug}`;

  function renderCard(item: RailItem, index: number) {
    if (!isDeal(item)) {
      return (
        <CollectionCTAItem
          cardWidth={cardWidth}
          cardHeight={layout.height}
          title={t(callToActionKey(title, showCTACard), { title })}
          color={props.ctaCardColor}
          useBrandIcon={showCTACard}
          variant={isTopDeals ? 'top-deals' : 'default'}
          previewDeals={deals}
          previewVisible={isEndInView}
          onPress={viewAll}
        />
      );
    }
    const card = {
      deal: item,
      rank: index + 1,
      width: cardWidth,
      layout,
      seasonalBadges,
      collectionSlug: slug,
      collectionTitle: title,
      getAnalyticsSource: () => source,
      getAnalyticsSourcePathBreakdown: () => sourcePath,
      onCustomPress: isTopDeals || onDealPress ? () => pressDeal(item, index) : undefined,
    };
    if (preset !== 'promo-carousel') return <ProductCard {...card} preset={preset} />;
    const revealKey = `${keyOf(item, index)}-${index}`;
    return (
      <PromoCodeDealCard
        {...card}
        revealed={reveals.revealedKey === revealKey}
        onReveal={(onComplete) => reveals.requestReveal(revealKey, onComplete)}
      />
    );
  }

  const watchEnd = ({ viewableItems }: { viewableItems: ViewToken<RailItem>[] }) =>
    setIsEndInView(viewableItems.some(({ item }) => !isDeal(item)));

  const hasSpotlight = deals.some((deal) => deal.promo_spotlight_id);
  const isWaiting = isLoading && !hasSpotlight;
  if (!isWaiting && !hasSpotlight && deals.length < (props.minNumDeals || 1)) return null;

  return (
    <View testID={`shelf-${slug}`}>
      {!props.hideTitle && <ShelfHeader {...props} onViewAll={showNavigation ? viewAll : undefined} />}
      {isWaiting ? (
        <ShelfRailSkeleton geometry={geometry} count={4} testID="collection-skeleton" />
      ) : (
        <ShelfRail
          key={slug}
          ref={rail}
          geometry={geometry}
          data={items}
          keyExtractor={keyOf}
          getItemType={itemType}
          renderCard={renderCard}
          onScrollBeginDrag={isEndless ? prefetchOnInteraction : undefined}
          onEndReached={isEndless ? loadNextPage : undefined}
          onEndReachedThreshold={1.5}
          ListFooterComponent={
            isFetchingNextPage ? <LoadMoreIndicator cardWidth={cardWidth} cardHeight={layout.height} /> : null
          }
          viewabilityConfig={isTopDeals ? AT_ONCE : undefined}
          onViewableItemsChanged={isTopDeals ? watchEnd : undefined}
          testID={`carousel-${slug}`}
        />
      )}
    </View>
  );
});
