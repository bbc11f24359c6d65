import { BottomSheetView } from '@gorhom/bottom-sheet';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, Heart, SlidersHorizontalIcon } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { tints } from '@/components/design-system/tints';
import { useFavorites } from '@/hooks/useFavorites';
import { useOneAtATime } from '@/hooks/useOneAtATime';

interface BrandActionsProps {
  visible: boolean;
  onClose: () => void;
  brandName: string;
  brandSlug: string;
  /** Called once this sheet is gone. */
  onFilter: () => void;
}

/** Following a brand, and the way to filtering its deals. */
export function BrandFunnelActionsSheet({
  visible,
  onClose,
  brandName,
  brandSlug,
  onFilter,
}: BrandActionsProps) {
  const t = useTranslations('components.deals.dealFunnel');
  const favorites = useTranslations('components.pages.favorites');
  const insets = useSafeAreaInsets();
  const { isFavorite, toggleFavorite } = useFavorites();
  const { isBusy, run } = useOneAtATime();
  const wantsFilters = useRef(false);
  const isFollowed = isFavorite('brand', brandSlug);

  const toggle = () =>
    // A change that was not saved has been taken back, which the row shows.
    run(
      () => toggleFavorite({ type: 'brand', slug: brandSlug, name: brandName }),
      () => {},
    );

  function leaveForFilters() {
    wantsFilters.current = true;
    onClose();
  }

  function handOver() {
    if (wantsFilters.current) onFilter();
    wantsFilters.current = false;
  }

  return (
    <AppBottomSheet visible={visible} onClose={onClose} onClosed={handOver}>
      <BottomSheetView style={[styles.sheet, { paddingBottom: Math.max(insets.bottom, 16) }]}>
        <AppText accessibilityRole="header" size="lg" numberOfLines={1} style={styles.title}>
          {t('brandActionsTitle', { brand: brandName })}
        </AppText>
        <ActionRow
          label={favorites(isFollowed ? 'unfollow' : 'favoriteThisBrand')}
          icon={
            <Heart
              size={20}
              color={isFollowed ? tints.brightRed : greys.label}
              fill={isFollowed ? tints.brightRed : 'none'}
            />
          }
          selected={isFollowed}
          disabled={isBusy}
          onPress={toggle}
          testID="brand-funnel-favorite-action"
        />
        <ActionRow
          label={t('filterBrandDeals')}
          icon={<SlidersHorizontalIcon size={20} color={greys.label} />}
          onPress={leaveForFilters}
          testID="brand-funnel-filter-action"
        />
      </BottomSheetView>
    </AppBottomSheet>
  );
}

interface ActionRowProps {
  label: string;
  icon: ReactNode;
  selected?: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}

function ActionRow({ label, icon, selected, disabled, ...press }: ActionRowProps) {
  return (
    <AppPressable
      {...press}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected, disabled }}
      disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.circle}>{icon}</View>
      <AppText style={styles.label}>{label}</AppText>
      <ChevronRight size={18} color={greys.faint} />
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20 },
  title: { marginBottom: 8, fontWeight: '700', color: greys.ink },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: greys.fill,
  },
  label: { flex: 1, fontWeight: '600', color: greys.ink },
});
