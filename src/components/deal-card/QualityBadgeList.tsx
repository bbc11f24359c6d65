import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { QualityBadge } from '@korvanta/constants/badges';
import { resolveProductBadgePlan } from '@korvanta/utils/deals/badgePlan';
import type { QualityBadgeInput } from '@korvanta/utils/deals/qualityBadges';

import { type BadgeSize, sizeForOneLine } from './badges/badgeSizes';
import { seasonalIdsOf, type SeasonalTag } from './badges/dealBadgeFacts';
import { findSeasonalTag, RetailerLabelBadge, SeasonalTagBadge } from './badges/plainBadges';
import { useQualityBadgeText } from './badges/useQualityBadgeText';
import { TypedBadge } from './TypedBadge';

interface QualityBadgeListProps extends Partial<QualityBadgeInput> {
  walmartCashAmount?: number | null;
  currency?: string;
  isDeal?: boolean | null;
  seasonalBadges?: readonly SeasonalTag[];
  formatCount?: (count: number) => string;
  translations?: {
    amazonsChoice?: string;
    bestSeller?: string;
    lowestPrice3Months?: string;
    nameBrand?: string;
    boughtLastMonthCountShort?: (count: string) => string;
    topDealsPosition?: (position: number) => string;
  };
  size?: BadgeSize;
  /** Steps down from "lg" to "sm" for as long as the badges take more than one line. */
  autoFitSingleLine?: boolean;
}

/** Every badge of a deal, for a view with room for them. */
export function QualityBadgeList(props: QualityBadgeListProps) {
  const { size = 'lg', autoFitSingleLine = false, translations = {}, formatCount = String } = props;
  const { boughtPastMonth: bought, todayTopDealsPosition: position } = props;
  const textOf = useQualityBadgeText(
    {
      bought_past_month: bought,
      today_top_deals_position: position,
      walmart_cash: { amount: props.walmartCashAmount },
      currency: props.currency,
    },
    formatCount,
  );
  const ownTexts: Partial<Record<QualityBadge, string>> = {
    amazons_choice: translations.amazonsChoice,
    best_seller: translations.bestSeller,
    lowest_price_3_months: translations.lowestPrice3Months,
    name_brand: translations.nameBrand,
    bought_past_month: bought ? translations.boughtLastMonthCountShort?.(formatCount(bought)) : undefined,
    top_deals_position: position ? translations.topDealsPosition?.(position) : undefined,
  };
  const { ordered } = resolveProductBadgePlan({
    surface: 'detail',
    quality: {
      ...props,
      isAmazonsChoice: Boolean(props.isAmazonsChoice),
      isBestSeller: Boolean(props.isBestSeller),
      lowestPrice3Months: Boolean(props.lowestPrice3Months),
      isNameBrand: Boolean(props.isNameBrand),
      hideTopDealsPosition: Boolean(props.hideTopDealsPosition),
    },
    isDeal: Boolean(props.isDeal),
    seasonalBadgeIds: seasonalIdsOf(props.seasonalBadges),
    hasCountdown: false,
    showSponsored: false,
    isSponsored: false,
  });

  const content = [size, autoFitSingleLine, ...ordered.map(({ key }) => key)].join();
  const [fitted, setFitted] = useState({ content, size });
  const shownSize = fitted.content === content ? fitted.size : size;
  if (ordered.length === 0) return null;

  function fit(height: number) {
    const next = sizeForOneLine(shownSize, height);
    if (next !== shownSize) setFitted({ content, size: next });
  }

  return (
    <View
      style={styles.list}
      onLayout={autoFitSingleLine ? ({ nativeEvent }) => fit(nativeEvent.layout.height) : undefined}
    >
      {ordered.map((entry) => {
        if (entry.kind === 'retailer')
          return <RetailerLabelBadge key={entry.key} text={entry.label} size={shownSize} />;
        if (entry.kind === 'quality')
          return (
            <TypedBadge
              key={entry.key}
              type={entry.badgeType}
              text={ownTexts[entry.badgeType] ?? textOf(entry.badgeType)}
              size={shownSize}
            />
          );
        const tag = entry.kind === 'seasonal' && findSeasonalTag(props.seasonalBadges, entry.seasonalId);
        return tag ? <SeasonalTagBadge key={entry.key} tag={tag} size={shownSize} /> : null;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ list: { flexDirection: 'row', flexWrap: 'wrap', gap: 10.5 } });
