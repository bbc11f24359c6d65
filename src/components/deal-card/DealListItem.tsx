import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Box, flatRegion } from '@/components/design-system/Box';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { TABLET_BREAKPOINT } from '@/components/design-system/useIsTablet';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { useByTheClock } from '@/hooks/useByTheClock';
import { triggerSelection } from '@/lib/platform/haptics';
import { useSeasonalBadges } from '@/stores/seasonal-badge-store';
import { calculateCountdownProgress, getRemainingTime } from '@korvanta/utils/deals/dealExpiry';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { LONGEST_LABEL_WITH_ICON, StoreLine } from './badges/StoreLine';
import { DealBadges } from './DealBadges';
import { PaidShippingLabel } from './PaidShippingLabel';
import { dealIdentity } from './press/dealPress';
import { rowPrices } from './prices/dealPrices';
import { spokenDeal } from './prices/spokenDeal';
import { PriceSection } from './PriceSection';
import { ProductEditorials } from './ProductEditorials';
import { COUNTDOWN_BAR_HEIGHT, CountdownProgressBar } from './row/CountdownProgressBar';
import { ACTION_GAP, actionSide, countActions, DealActions } from './row/DealActions';
import { ROW_PADDING, rowFrame } from './row/rowFrame';
import { PICTURE_SIDE, rowPictureAddress } from './row/rowPicture';
import { type DealListItemProps, isSameRow } from './row/rowProps';
import { useDealNavigation } from './useDealNavigation';

export type { DealListItemProps };

const BADGES = { phone: { size: 'sm' }, tablet: { size: 'md' } } as const;
const COUNTDOWN_ROOM = 10.5 + COUNTDOWN_BAR_HEIGHT;
/** Narrower windows may have no room for the offer's label beside the shop. */
const NARROW_BELOW = 390;

/** A deal in a vertical list. Its controls lie over the press area, not within it. */
export const DealListItem = memo(function DealListItem(props: DealListItemProps) {
  const { deal, showActions = true, showShare = false, showQualityBadges = true, OverflowButton } = props;
  const t = useTranslations('common');
  const locale = useLocale();
  const windowWidth = useWindowDimensions().width;
  const isTablet = windowWidth >= TABLET_BREAKPOINT;
  const seasonalBadges = useSeasonalBadges();
  const route = useAnalyticsSource();
  const getters = {
    getAnalyticsSource: props.getAnalyticsSource ?? route.getCurrentSource,
    getAnalyticsSourcePathBreakdown:
      props.getAnalyticsSourcePathBreakdown ?? route.getCurrentSourcePathBreakdown,
  };
  const { handlePress } = useDealNavigation({ ...props, ...getters });

  const device = isTablet ? 'tablet' : 'phone';
  const title = deal.title || t('productTitleUnavailable');
  const remainingTime = useByTheClock(() => getRemainingTime(deal.expired_at, locale));

  const isAtTop = props.actionsPosition !== 'bottom-right';
  const actionCount = showActions ? countActions(showShare) : 0;
  const actionsWidth = actionCount * (actionSide(isTablet) + ACTION_GAP);
  const hasMenu = isAtTop && OverflowButton !== undefined;
  const keepsClear = isAtTop && (actionCount > 0 || (hasMenu && showActions));
  const twoButtonsClear = isAtTop && actionCount > 1 && { paddingRight: actionsWidth };
  const atBottom = { bottom: ROW_PADDING + (remainingTime ? COUNTDOWN_ROOM : 0) };

  const badges = showQualityBadges && (
    <DealBadges
      deal={deal}
      surface="list"
      seasonalBadges={seasonalBadges}
      formatNumber={formatHumanReadable}
      collectionSlug={props.collectionSlug}
      badgesAppearance={BADGES[device]}
    />
  );

  return (
    <Box style={rowFrame.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spokenDeal(title, rowPrices(deal), deal.currency, locale, t)}
        testID="deal-list-item"
        style={({ pressed }) => [
          rowFrame.padded,
          rowFrame[device],
          flatRegion,
          !!remainingTime && styles.aboveCountdown,
          pressed && styles.pressed,
        ]}
        onPress={() => {
          triggerSelection();
          handlePress();
        }}
      >
        <RowPicture deal={deal} device={device} />
        <Box style={[rowFrame.texts, styles.texts, isAtTop && styles.unstretched]}>
          <StoreLine
            deal={deal}
            size={BADGES[device].size}
            showDealType
            wraps={windowWidth < NARROW_BELOW}
            longestBesideIcon={device === 'phone' ? LONGEST_LABEL_WITH_ICON : undefined}
            style={[keepsClear && styles.clear, twoButtonsClear]}
          />
          <AppText
            testID="deal-title-text"
            accessibilityLabel={title}
            size={isTablet ? 'lg' : 'sm'}
            numberOfLines={3}
            style={[
              titleStyles[device],
              styles.title,
              keepsClear && (isTablet ? styles.wideClear : styles.clear),
              twoButtonsClear,
            ]}
          >
            {title}
          </AppText>
          <ProductEditorials editorials={deal.editorials} compact />
          <PriceSection deal={deal} />
          {isAtTop || actionCount === 0 ? (
            badges
          ) : (
            <Box
              style={[styles.besideActions, { minHeight: actionSide(isTablet), paddingRight: actionsWidth }]}
            >
              {badges}
            </Box>
          )}
        </Box>
        {remainingTime && (
          <Box style={styles.countdown}>
            <CountdownProgressBar
              remainingTime={remainingTime}
              progress={calculateCountdownProgress(deal.expired_at, remainingTime)}
            />
          </Box>
        )}
      </Pressable>
      {(actionCount > 0 || hasMenu) && (
        <Box style={[styles.actions, isAtTop ? styles.atTop : atBottom]}>
          {actionCount > 0 && (
            <DealActions deal={deal} showShare={showShare} isTablet={isTablet} {...getters} />
          )}
          {hasMenu && <OverflowButton deal={deal} position={props.overflowPosition} />}
        </Box>
      )}
    </Box>
  );
}, isSameRow);

function RowPicture({ deal, device }: { deal: ProductDeal; device: keyof typeof PICTURE_SIDE }) {
  return (
    <Box style={[styles.panel, panelStyles[device]]}>
      <CachedImage
        source={rowPictureAddress(deal, device)}
        recycleKey={deal.asin || dealIdentity(deal)}
        // The list has already decided that this row is near enough.
        priority="normal"
        style={styles.picture}
      />
      {deal.requires_paid_shipping && (
        <Box style={styles.shipping}>
          <PaidShippingLabel />
        </Box>
      )}
    </Box>
  );
}

const panelStyles = StyleSheet.create({
  phone: { width: PICTURE_SIDE.phone, minHeight: PICTURE_SIDE.phone },
  tablet: { width: PICTURE_SIDE.tablet, minHeight: PICTURE_SIDE.tablet },
});

const titleStyles = StyleSheet.create({
  phone: { fontWeight: '600', lineHeight: 19.25, color: greys.ink },
  tablet: { fontWeight: '600', lineHeight: 24.75, color: greys.ink },
});

const styles = StyleSheet.create({
  pressed: { backgroundColor: greys.hint },
  aboveCountdown: { paddingBottom: ROW_PADDING + COUNTDOWN_ROOM },
  countdown: { position: 'absolute', left: ROW_PADDING, right: ROW_PADDING, bottom: ROW_PADDING },
  panel: {
    position: 'relative',
    padding: 7,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: greys.fill,
    backgroundColor: '#FFFFFF',
  },
  picture: { flex: 1, borderRadius: 10 },
  shipping: { position: 'absolute', left: 6, right: 6, bottom: 6 },
  texts: { gap: 5.25 },
  // Looks the same as stretched and centred, and is laid out once instead of twice.
  unstretched: { alignSelf: 'center' },
  title: { paddingRight: 7 },
  clear: { paddingRight: 35 },
  wideClear: { paddingRight: 70 },
  besideActions: { marginTop: 'auto', justifyContent: 'center' },
  actions: {
    position: 'absolute',
    right: ROW_PADDING - 4,
    alignItems: 'flex-end',
    gap: 5.25,
    pointerEvents: 'box-none',
  },
  atTop: { top: ROW_PADDING - 4 },
});
