import { Pressable, StyleSheet } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { greys } from '@/components/design-system/greys';
import type { UserSavingsResponse } from '@korvanta/api';

import { ReceiptHeading, ReceiptTotal } from './receiptParts';
import { headlineAmount } from './savingsFigures';

export function SavingsReceiptCard({ data, onPress }: { data: UserSavingsResponse; onPress: () => void }) {
  const t = useTranslations('components.savings');
  const amount = headlineAmount(data, useLocale());
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('openSavings', { amount })}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      testID="profile-savings-card"
    >
      <ReceiptHeading title={t('receipt')} year={data.year} />
      <ReceiptTotal data={data} size={40} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 18,
    borderWidth: 1,
    borderColor: greys.fill,
    borderRadius: 24,
    borderCurve: 'continuous',
    backgroundColor: '#FFFFFF',
  },
  pressed: { opacity: 0.85, transform: [{ scale: 0.985 }] },
});
