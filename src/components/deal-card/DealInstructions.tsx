import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, Info } from '@/components/design-system/icons';
import { getDealInstructionText } from '@korvanta/utils/deals/dealInstructions';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

interface DealInstructionsProps {
  deal: ProductDeal;
  onPress: () => void;
  /** Takes the place of the row's rule and spacing. */
  style?: StyleProp<ViewStyle>;
}

/** How to get the price, in one sentence; nothing for a deal that needs no steps. */
export function DealInstructions({ deal, onPress, style = styles.spacing }: DealInstructionsProps) {
  const t = useTranslations('components.deals.walmartCash');
  const text = getDealInstructionText(deal, t('summary'));
  if (!text) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Instructions"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      <Info size={16} color={greys.ink} />
      <AppText size="sm" style={styles.text}>
        <AppText size="sm" style={styles.label}>
          Instructions:
        </AppText>{' '}
        {text}
      </AppText>
      <ChevronRight size={16} color={greys.faint} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  spacing: {
    minHeight: 44,
    paddingVertical: 7,
    marginBottom: 7,
    borderTopWidth: 1,
    borderTopColor: greys.fill,
  },
  pressed: { opacity: 0.6 },
  text: { flex: 1, color: greys.label },
  label: { fontWeight: '700', color: greys.ink },
});
