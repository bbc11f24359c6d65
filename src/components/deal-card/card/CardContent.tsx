import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';
import type { BadgePlan } from '@korvanta/utils/deals/badgePlan';
import { formatHumanReadable } from '@korvanta/utils/formats';

import { DealCardMetadata } from './DealCardMetadata';
import type { DealCardProps } from './dealCardProps';
import type { MarkRegion } from './debugRegions';
import { CountdownBadge } from '../badges/CountdownBadge';
import { LONGEST_LABEL_WITH_ICON, StoreLine } from '../badges/StoreLine';
import { DealBadges } from '../DealBadges';
import { DealCardPricing } from '../prices/DealCardPricing';
import type { ShownPrices } from '../prices/dealPrices';
import { ProductAttributes } from '../ProductAttributes';
import { ProductEditorials } from '../ProductEditorials';

interface CardContentProps {
  card: DealCardProps;
  title: string;
  prices: ShownPrices;
  plan: BadgePlan;
  remainingTime: string | null;
  locale: string;
  compact: boolean;
  isNarrow: boolean;
  /** Kept free at the foot for the promo code's button. */
  footRoom?: number;
  mark: MarkRegion;
}

const COMPACT_BADGES = { size: 'xs' } as const;
const BADGES = { size: 'sm' } as const;

/** All that a card says below its picture. */
export function CardContent({
  card,
  title,
  prices,
  plan,
  remainingTime,
  locale,
  compact,
  isNarrow,
  footRoom,
  mark,
}: CardContentProps) {
  const {
    deal,
    showMerchant,
    showRatings,
    showQualityBadges = true,
    percentageBadgeMode = 'in-card-content',
  } = card;
  const isSpread = card.contentLayout === 'spread';
  const hasPill = percentageBadgeMode === 'in-card-content' || percentageBadgeMode === 'both';
  const hasBadges = !card.showPromoCodeText && (showQualityBadges || card.showCountdown);

  const heading = (
    <>
      {!!deal.editorials && <ProductEditorials editorials={deal.editorials} compact />}
      <AppText
        size={compact ? 'sm' : 'base'}
        numberOfLines={2}
        testID="deal-title-text"
        style={compact ? styles.compactTitle : styles.title}
      >
        {title}
      </AppText>
      {!!deal.size && <ProductAttributes size={deal.size} numberOfLines={1} />}
    </>
  );

  const badges =
    remainingTime && plan.visible[0]?.kind === 'countdown' ? (
      <CountdownBadge remainingTime={remainingTime} compact={compact} />
    ) : (
      <DealBadges
        deal={deal}
        plan={plan}
        seasonalBadges={card.seasonalBadges}
        formatNumber={formatHumanReadable}
        badgesAppearance={compact ? COMPACT_BADGES : BADGES}
        style={styles.badges}
      />
    );

  return (
    <Box
      style={[
        compact ? styles.compactContent : styles.content,
        isSpread && styles.grown,
        footRoom !== undefined && { paddingBottom: footRoom },
      ]}
    >
      {(showMerchant || showRatings) &&
        mark('metadata', <DealCardMetadata {...{ deal, showMerchant, showRatings, compact }} />)}
      <StoreLine
        deal={deal}
        size={compact ? 'sm' : 'md'}
        showDealType={card.showCouponBadge}
        bare={isNarrow}
        longestBesideIcon={LONGEST_LABEL_WITH_ICON}
      />
      {mark('title', heading)}
      {isSpread && <Box style={styles.grown} />}
      {mark(
        'pricingBlock',
        <DealCardPricing
          price={prices.price}
          crossedOffPrice={prices.crossedOffPrice}
          percentage={hasPill ? prices.percentage : undefined}
          currency={deal.currency}
          locale={locale}
          isHighlighted={card.isHighlighted}
          compact={compact}
          mark={mark}
        />,
      )}
      {hasBadges && mark('bottomBadges', badges)}
    </Box>
  );
}

export const cardSideInset = (compact: boolean) => (compact ? 14 : 17.5);

const content = (compact: boolean) => ({
  paddingTop: 10.5,
  paddingBottom: 14,
  paddingHorizontal: cardSideInset(compact),
});
const title = (lineHeight: number) =>
  ({ marginVertical: 3.5, lineHeight, fontWeight: '700', color: '#000000' }) as const;

const styles = StyleSheet.create({
  content: content(false),
  compactContent: content(true),
  grown: { flexGrow: 1 },
  title: title(21),
  compactTitle: title(18),
  badges: { marginTop: 7 },
});
