import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale, useTranslations } from 'use-intl';

import { PlannedBadge, planDrawableBadges } from '@/components/deal-card/PlannedBadge';
import { TypedBadge } from '@/components/deal-card/TypedBadge';
import { Box } from '@/components/design-system/Box';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { useByTheClock } from '@/hooks/useByTheClock';
import { triggerSelection } from '@/lib/platform/haptics';
import { useSeasonalBadges } from '@/stores/seasonal-badge-store';
import { getRemainingTime } from '@korvanta/utils/deals/dealExpiry';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { formatSoldCount } from './slideFacts';
import type { SlideLayout } from './slideLayout';

interface BadgeRowProps {
  deal: ProductDeal;
  layout: SlideLayout;
  isExpired: boolean;
  collectionSlug?: string;
}

const SNAP_POINTS = ['58%'];

/** A deal's badges; where there is little room, the first one and a sheet with all of them. */
export function BadgeRow({ deal, layout, isExpired, collectionSlug }: BadgeRowProps) {
  const t = useTranslations('components.deals.productDetailContent');
  const locale = useLocale();
  const insets = useSafeAreaInsets();
  const seasonalBadges = useSeasonalBadges();
  const dealKey = deal.deal_hash ?? deal.asin;
  const [openFor, setOpenFor] = useState<string>();
  const remainingTime = useByTheClock(() => (isExpired ? null : getRemainingTime(deal.expired_at, locale)));
  const { entries, visibleCount } = planDrawableBadges(deal, {
    surface: layout.compactBadges || layout.compactReel ? 'compact-detail' : 'detail',
    hideTopDealsPosition: layout.context === 'carousel',
    hasCountdown: Boolean(remainingTime),
    seasonalBadges,
    collectionSlug,
  });
  const hiddenCount = entries.length - visibleCount;
  if (openFor !== undefined && (openFor !== dealKey || hiddenCount <= 0)) setOpenFor(undefined);
  if (entries.length === 0) return null;

  const facts = { deal, seasonalBadges, remainingTime, formatCount: formatSoldCount };
  const shown = entries
    .slice(0, visibleCount)
    .map((entry, place) => <PlannedBadge key={place} entry={entry} size="lg" {...facts} />);
  const row = [styles.row, layout.compactBadges && styles.compact];
  if (hiddenCount <= 0) return <Box style={row}>{shown}</Box>;

  function open() {
    triggerSelection();
    setOpenFor(dealKey);
  }

  return (
    <Box style={row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('showAllBadges', { count: entries.length })}
        onPress={open}
        style={styles.first}
      >
        {shown}
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('moreBadges', { count: hiddenCount })}
        onPress={open}
      >
        <TypedBadge type="amazons_choice" text={`+${hiddenCount}`} withIcon={false} size="lg" />
      </Pressable>
      <AppBottomSheet
        visible={openFor === dealKey}
        snapPoints={SNAP_POINTS}
        accessibilityLabel={t('aboutDeal')}
        onClose={() => setOpenFor(undefined)}
      >
        <BottomSheetScrollView
          contentContainerStyle={[styles.list, { paddingBottom: Math.max(insets.bottom, 16) }]}
        >
          {entries.map((entry) => (
            <PlannedBadge key={entry.key} entry={entry} size="xl" {...facts} />
          ))}
        </BottomSheetScrollView>
      </AppBottomSheet>
    </Box>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10.5, marginBottom: 14 },
  compact: { marginBottom: 7 },
  first: { maxWidth: '100%' },
  list: { alignItems: 'flex-start', gap: 14, paddingHorizontal: 24, paddingTop: 8 },
});
