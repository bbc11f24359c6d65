import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';
import { tints } from '@/components/design-system/tints';
import { formatPrice } from '@korvanta/utils/currency';
import { getDiscountedPrice, hasPrice } from '@korvanta/utils/deals/dealPricing';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';
import type { SizeOption } from '@korvanta/utils/deals/variantOptions';

import { CARET_SIZE, placePopover, type PopoverAnchor } from './popoverPlacement';

export const CHOSEN = { borderColor: Colors.light.tint, backgroundColor: tints.faintOrange };

type SizePopoverProps = PropsWithChildren<{
  anchor: PopoverAnchor;
  windowWidth: number;
  windowHeight: number;
}>;

export function SizePopover({ anchor, windowWidth, windowHeight, children }: SizePopoverProps) {
  const { isAbove, box, caretRight } = placePopover(anchor, windowWidth, windowHeight);
  return (
    <View style={[styles.popover, box]}>
      <View style={[styles.caret, isAbove ? styles.pointsDown : styles.pointsUp, { right: caretRight }]} />
      {children}
    </View>
  );
}

interface SizeOptionListProps {
  deal: ProductDeal;
  options: readonly SizeOption[];
  onSelect: (deal: ProductDeal) => void;
}

export function SizeOptionList({ deal, options, onSelect }: SizeOptionListProps) {
  const t = useTranslations('components.deals.productAttributes');
  const locale = useLocale();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={t('selectSize')}
      style={styles.list}
      testID="size-option-list"
    >
      <AppText size="sm" style={styles.title}>
        {t('selectSize')}
      </AppText>
      <ScrollView contentContainerStyle={styles.rows}>
        {options.map(({ size, deal: offered }) => {
          const checked = offered.asin === deal.asin;
          const price =
            hasPrice(offered) &&
            formatPrice(getDiscountedPrice(offered), offered.currency || deal.currency, locale);
          return (
            <AppPressable
              key={size.toLowerCase()}
              accessibilityRole="radio"
              accessibilityLabel={[size, price].filter(Boolean).join(', ')}
              accessibilityState={{ checked }}
              onPress={() => onSelect(offered)}
              style={[styles.row, checked && CHOSEN]}
            >
              <AppText numberOfLines={1} style={styles.size}>
                {size}
              </AppText>
              <AppText size="sm" style={styles.price}>
                {price}
              </AppText>
              <View style={[styles.mark, checked && styles.checkedMark]}>
                {checked && <Check size={14} strokeWidth={3} color="#FFFFFF" />}
              </View>
            </AppPressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const outline = { borderColor: greys.line, backgroundColor: '#FFFFFF' };

const styles = StyleSheet.create({
  popover: {
    ...outline,
    position: 'absolute',
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
    boxShadow: '0px 8px 24px rgba(17, 24, 39, 0.16)',
  },
  caret: {
    ...outline,
    position: 'absolute',
    width: CARET_SIZE,
    height: CARET_SIZE,
    transform: [{ rotate: '45deg' }],
  },
  pointsDown: { bottom: -CARET_SIZE / 2, borderRightWidth: 1, borderBottomWidth: 1 },
  pointsUp: { top: -CARET_SIZE / 2, borderLeftWidth: 1, borderTopWidth: 1 },
  list: { flexShrink: 1, gap: 8 },
  title: { paddingHorizontal: 4, fontWeight: '700', color: greys.ink },
  rows: { gap: 6 },
  row: {
    ...outline,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  size: { flex: 1, fontWeight: '600', color: greys.ink },
  price: { color: greys.body },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 11,
    borderColor: greys.outline,
  },
  checkedMark: { borderColor: Colors.light.tint, backgroundColor: Colors.light.tint },
});
