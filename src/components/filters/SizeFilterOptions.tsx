import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { FilterOptionCard } from '@/components/design-system/filters/filter-option-card';
import { FilterPill } from '@/components/design-system/filters/FilterPill';
import { greys } from '@/components/design-system/greys';
import { TextLink } from '@/components/design-system/TextLink';
import { useNewPlace } from '@/hooks/useNewPlace';
import {
  cleanPreferredSizes,
  MAX_PREFERRED_SIZES,
  SIZE_OPTION_GROUPS,
  togglePreferredSize,
} from '@korvanta/utils/deals/preferredSizes';

import { CustomSizeEntry, type CustomSizeEntryProps } from './parts/CustomSizeEntry';

interface SizeFilterOptionsProps extends Pick<CustomSizeEntryProps, 'onInputFocus'> {
  value: readonly string[];
  onChange: (sizes: string[]) => void;
}

const holds = (sizes: readonly string[], size: string) =>
  sizes.some((entry) => entry.toLowerCase() === size.toLowerCase());

/** The shopper's sizes, picked by group or typed. For use in a bottom sheet. */
export function SizeFilterOptions({ value, onChange, onInputFocus }: SizeFilterOptionsProps) {
  const t = useTranslations('components.filters.sizeFilter');
  const [group, setGroup] = useState<(typeof SIZE_OPTION_GROUPS)[number]>(SIZE_OPTION_GROUPS[0]);
  const isFull = value.length >= MAX_PREFERRED_SIZES;
  const otherSizes = value.filter((size) => !holds(group.sizes, size));
  useNewPlace(otherSizes.length);

  return (
    <View style={styles.block} testID="size-filter-options">
      <View style={styles.titleRow}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        {value.length > 0 && (
          <TextLink size="sm" accessibilityRole="button" onPress={() => onChange([])}>
            {t('clear')}
          </TextLink>
        )}
      </View>
      <AppText size="sm" style={styles.muted}>
        {t('hint')}
      </AppText>
      <View style={styles.groups}>
        {SIZE_OPTION_GROUPS.map((option) => (
          <FilterPill
            key={option.key}
            label={t(`groups.${option.key}`)}
            state={option === group ? 'selected' : 'idle'}
            onPress={() => setGroup(option)}
            testID={`size-group-${option.key}`}
          />
        ))}
      </View>
      <View style={styles.grid}>
        {group.sizes.map((size) => (
          <View key={size} style={[styles.cell, styles.quarter]}>
            <FilterOptionCard
              density="compact"
              label={size}
              selected={holds(value, size)}
              disabled={isFull && !holds(value, size)}
              onPress={() => onChange(togglePreferredSize(value, size))}
              testID={`size-option-${size}`}
            />
          </View>
        ))}
      </View>
      {otherSizes.length > 0 && (
        <View style={styles.grid}>
          {otherSizes.map((size) => (
            <View key={size} style={[styles.cell, styles.half]}>
              <FilterOptionCard
                density="compact"
                selected
                label={size}
                accessibilityLabel={t('remove', { size })}
                onPress={() => onChange(value.filter((entry) => entry !== size))}
              />
            </View>
          ))}
        </View>
      )}
      {isFull && (
        <AppText size="sm" style={styles.muted}>
          {t('limit', { count: MAX_PREFERRED_SIZES })}
        </AppText>
      )}
      <CustomSizeEntry
        isFull={isFull}
        onAdd={(size) => onChange(cleanPreferredSizes([...value, size]))}
        onInputFocus={onInputFocus}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontWeight: '600', color: greys.ink },
  muted: { color: greys.muted },
  groups: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { padding: 4 },
  quarter: { width: '25%' },
  half: { width: '50%' },
});
