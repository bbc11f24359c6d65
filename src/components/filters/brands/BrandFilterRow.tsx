import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { BrandTile } from '@/components/brands/BrandTile';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { greys } from '@/components/design-system/greys';
import { CheckIcon } from '@/components/design-system/icons';
import type { BrandSummary } from '@korvanta/api';
import { sentences } from '@korvanta/utils/sentences';

import { FOLDED_COUNT } from '../parts/Unfolding';

const LOGO_SIZE = 40;
export const BRAND_ROW_HEIGHT = 56;

interface BrandFilterRowProps {
  brand: BrandSummary;
  selected: boolean;
  disabled?: boolean;
  /** Called with an empty text if the press clears the chosen brand. */
  onBrandChange: (name: string) => void;
}

export const BrandFilterRow = memo(function BrandFilterRow({
  brand: { brand_name: name, slug, category, deals_count = 0 },
  selected,
  disabled = false,
  onBrandChange,
}: BrandFilterRowProps) {
  const t = useTranslations('components.filters.brandsFilter');
  const count = t('dealsCount', { count: deals_count });
  return (
    <AppPressable
      accessibilityRole="checkbox"
      accessibilityLabel={sentences(name, count)}
      accessibilityState={{ checked: selected, disabled }}
      disabled={disabled}
      onPress={() => onBrandChange(selected ? '' : name)}
      style={[styles.row, selected && styles.selected, disabled && styles.dimmed]}
      testID={`brand-option-${name}`}
    >
      <BrandTile framed brandName={name} slug={slug} category={category} size={LOGO_SIZE} />
      <View style={styles.texts}>
        <AppText size="sm" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        <AppText size="xs" style={styles.count}>
          {count}
        </AppText>
      </View>
      {selected && <CheckIcon size={18} color={filterColors.primary} />}
    </AppPressable>
  );
});

export function BrandRowsSkeleton() {
  return (
    <View aria-hidden testID="brand-filter-loading-skeleton">
      {Array.from({ length: FOLDED_COUNT }, (_, index) => (
        <View key={index} style={styles.row} testID={`brand-filter-skeleton-row-${index}`}>
          <View style={styles.logoPlace} />
          <View style={styles.texts}>
            <View style={[styles.bar, { width: 120 }]} />
            <View style={[styles.bar, { width: 64 }]} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: BRAND_ROW_HEIGHT,
    paddingHorizontal: 8,
    borderRadius: 16,
  },
  selected: { backgroundColor: filterColors.activeFace },
  dimmed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  name: { fontWeight: '600', color: greys.ink },
  count: { color: greys.body },
  logoPlace: { width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: 13, backgroundColor: greys.fill },
  bar: { height: 10, marginVertical: 2, borderRadius: 5, backgroundColor: greys.fill },
});
