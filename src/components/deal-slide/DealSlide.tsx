import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { DynamicGuideSheet, type DynamicGuideSheetHandle } from '@/components/deal-handoff/DynamicGuideSheet';
import { Box, flatRegion } from '@/components/design-system/Box';
import { greys } from '@/components/design-system/greys';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { useIsTablet } from '@/components/design-system/useIsTablet';
import { SlideLikeButton } from '@/components/favorites/SlideLikeButton';
import { SlideSurvey } from '@/components/reviews/SlideSurvey';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useStableHandler } from '@/hooks/useStableHandler';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { triggerSelection } from '@/lib/platform/haptics';
import { isFoodDeal, parseFoodDealClaimText } from '@korvanta/utils/deals/foodDeals';

import { CallToAction } from './action/CallToAction';
import { BadgeRow } from './body/BadgeRow';
import { ChipRow } from './body/ChipRow';
import { DetailSections } from './body/DetailSections';
import { FoodDealClaim } from './body/FoodDealClaim';
import { PagingArbiter } from './body/PagingArbiter';
import { PriceRow } from './body/PriceRow';
import { hasArticles, hasEnded } from './body/slideFacts';
import { getSlideLayout, TABLET_CONTENT_WIDTH } from './body/slideLayout';
import { SlidePicture } from './body/SlidePicture';
import { type SlideSheet, SlideSheets } from './body/SlideSheets';
import { TitleBlock } from './body/TitleBlock';
import type { DealSlideProps } from './dealSlideProps';
import { DoubleTapLike } from './double-tap/DoubleTapLike';
import { createTapGuard } from './pictures/tapGuard';

/** Below this height between the system's bars the slide saves room, or none would be left for the picture. */
const SHORT_WINDOW = 640;
/** Below this height even a second line of the title would leave no room for the picture. */
const TIGHT_WINDOW = 480;
const ROOM_FOR_ARTICLES = 60;

/** One deal with its pictures, its price and the way to get it. Lists reuse it: all that it holds goes with its deal. */
export function DealSlide(slide: DealSlideProps) {
  const { deal, fixedBottomCTA = true, enableScrollView = true, isGeneratingShareLink = false } = slide;
  const { showVariants = true, showFeatures = true, showSimilarItems = true, paddingBottom = 100 } = slide;
  const t = useTranslations('components.deals');
  const { track } = useAnalytics();
  const { width, height, fontScale } = useWindowDimensions();
  const { left, right } = useWindowContentLayout().contentInsets;
  const insets = useSafeAreaInsets();
  const barInset = Math.min(Math.max(insets.bottom, 12), 16);
  const isTablet = useIsTablet();
  const root = useRef<View>(null);
  const likeTarget = useRef<View>(null);
  const guide = useRef<DynamicGuideSheetHandle>(null);
  const [tapGuard] = useState(createTapGuard);
  const [sheets, setSheets] = useState<{ dealKey: string; open: SlideSheet | null }>();

  const dealKey = `${deal.asin} ${deal.deal_hash}`;
  if (sheets && sheets.dealKey !== dealKey) setSheets(undefined);
  const layout = getSlideLayout(slide, { width, height, isTablet, sideInsets: left + right });
  // Larger letters need more of the same height.
  const clearHeight = (height - insets.top - insets.bottom) / fontScale;
  const room = layout.isColumn ? clearHeight - (hasArticles(deal) ? ROOM_FOR_ARTICLES : 0) : Infinity;
  const isShort = room < SHORT_WINDOW;
  const isFood = isFoodDeal(deal);
  const isExpired = useByTheClock(() => hasEnded(deal));
  const plainTitle = deal.title || t('dealDetails.common.unknown');
  const title = isExpired ? `${plainTitle} (${t('productDetailContent.expired')})` : plainTitle;

  useEffect(() => tapGuard.setSharing(isGeneratingShareLink), [tapGuard, isGeneratingShareLink]);

  const share = useStableHandler(() => {
    const finish = () => tapGuard.setSharing(false);
    tapGuard.setSharing(true);
    // The host tells the shopper itself when sharing fails.
    new Promise((resolve) => resolve(slide.onShare())).then(finish, finish);
  });
  const showGuide = useStableHandler(() => guide.current?.present(deal));
  const showInstructions = useStableHandler(() => {
    track('clicked_view_deal_instructions', { deal: { asin: deal.asin, deal_hash: deal.deal_hash } });
    showGuide();
  });
  const showMenu = useStableHandler(() => setSheets({ dealKey, open: 'menu' }));
  const showTitle = useStableHandler(() => {
    triggerSelection();
    setSheets({ dealKey, open: 'title' });
  });

  const { getAnalyticsSource, getAnalyticsSourcePathBreakdown } = slide;
  const attributed = { deal, getAnalyticsSource, getAnalyticsSourcePathBreakdown };
  const likeButton = !!deal.asin && (
    <View ref={likeTarget} collapsable={false}>
      <SectionErrorBoundary resetKey={dealKey} name="like button">
        <SlideLikeButton {...attributed} placement={layout.imageFirst ? 'picture' : 'priceRow'} />
      </SectionErrorBoundary>
    </View>
  );
  const chips = (
    <ChipRow
      deal={deal}
      showSponsoredBadge={slide.showSponsoredBadge}
      showTop50Frequency={slide.showTop50Frequency}
    />
  );
  const titleBlock = (
    <TitleBlock
      deal={deal}
      title={title}
      imageFirst={layout.imageFirst}
      isShort={isShort}
      lines={room < TIGHT_WINDOW ? 1 : 2}
      onPress={showTitle}
    />
  );

  const content = (
    <Box
      style={[
        !enableScrollView && [styles.fill, flatRegion],
        isTablet && [styles.tabletWidth, styles.tabletBody],
      ]}
    >
      {!layout.imageFirst && chips}
      {!layout.imageFirst && titleBlock}
      <SlidePicture
        deal={deal}
        layout={layout}
        isExpired={isExpired}
        isSharing={isGeneratingShareLink}
        chips={chips}
        likeButton={likeButton}
        seedImageGate={slide.seedImageGate}
        deferImages={slide.deferCarouselImages}
        suppressTap={tapGuard.holds}
        onShare={share}
      />
      {layout.imageFirst && titleBlock}
      <Box style={styles.sides}>
        <PriceRow
          deal={deal}
          isExpired={isExpired}
          likeButton={!layout.imageFirst && likeButton}
          isShort={isShort}
          onComments={slide.onComments}
          onMore={showMenu}
        />
        <BadgeRow deal={deal} layout={layout} isExpired={isExpired} collectionSlug={slide.collectionSlug} />
        {isFood && <FoodDealClaim content={parseFoodDealClaimText(deal.custom_text)} />}
      </Box>
      {(showVariants || showFeatures || showSimilarItems) && (
        <DetailSections key={dealKey} slide={slide} compact={layout.compactReel} />
      )}
    </Box>
  );
  const scrollPadding = paddingBottom + (isTablet ? 40 : 0) + (fixedBottomCTA && !isFood ? barInset : 0);
  const body = enableScrollView ? (
    <ScrollView
      key={dealKey}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[{ paddingBottom: scrollPadding }, isTablet && styles.grown]}
    >
      {content}
    </ScrollView>
  ) : (
    content
  );
  const actionInset = fixedBottomCTA
    ? barInset
    : (slide.bottomContentInset ?? (layout.context === 'carousel' ? 4 : 0));

  return (
    <PagingArbiter>
      <View ref={root} collapsable={false} style={styles.slide} testID="deal-slide">
        <DoubleTapLike
          {...attributed}
          slideRef={root}
          likeTargetRef={likeTarget}
          onDoubleTap={tapGuard.doubleTapped}
        >
          {body}
        </DoubleTapLike>
        {!isFood && (
          <Box
            style={[
              styles.sides,
              layout.isColumn && flatRegion,
              fixedBottomCTA ? styles.bar : isTablet && styles.tabletWidth,
              { paddingBottom: actionInset },
            ]}
          >
            <CallToAction
              slide={slide}
              dealKey={dealKey}
              isShort={isShort}
              isExpired={isExpired}
              onInstructions={showInstructions}
            />
          </Box>
        )}
        <SectionErrorBoundary key={`survey ${dealKey}`} name="survey">
          <SlideSurvey {...attributed} namesShopper={slide.surveyNamesShopper} />
        </SectionErrorBoundary>
        <DynamicGuideSheet key={dealKey} ref={guide} />
        {sheets && (
          <SlideSheets
            slide={slide}
            open={sheets.open}
            title={title}
            onClose={() => setSheets({ dealKey, open: null })}
            onShare={share}
            onInstructions={showInstructions}
          />
        )}
      </View>
    </PagingArbiter>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  fill: { flex: 1 },
  grown: { flexGrow: 1 },
  sides: { paddingHorizontal: 14 },
  tabletWidth: { width: '100%', maxWidth: TABLET_CONTENT_WIDTH, alignSelf: 'center' },
  tabletBody: { flexGrow: 1, justifyContent: 'center' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 7,
    borderTopWidth: 1,
    borderTopColor: greys.line,
    backgroundColor: '#FFFFFF',
  },
});
