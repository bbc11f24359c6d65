import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import type { UserSavingsResponse } from '@korvanta/api';
import { formatCurrency } from '@korvanta/utils/currency';

import { ReceiptLabel, ReceiptRule, SAVINGS_GREEN } from '../receiptParts';
import { dealCount, purchasesOf } from '../savingsFigures';

const AT_FIRST = 10;
const MORE = 20;

export function Purchases({ data }: { data: UserSavingsResponse }) {
  const t = useTranslations('components.savings');
  const locale = useLocale();
  const [shown, setShown] = useState(AT_FIRST);
  const purchases = purchasesOf(data);

  return (
    <View style={styles.part}>
      <View style={styles.heading}>
        <ReceiptLabel>{t('itemized')}</ReceiptLabel>
        <AppText size="xs" style={styles.count}>
          {t('dealCount', { count: dealCount(data) })}
        </AppText>
      </View>
      {purchases.slice(0, shown).map(({ event_id, title, savings_amount, currency }) => (
        <View key={event_id} style={styles.row} testID="savings-purchase">
          <AppText size={13} numberOfLines={2} style={styles.title}>
            {title || t('savedDeal')}
          </AppText>
          <View style={styles.leader}>
            <ReceiptRule dotted />
          </View>
          <AppText size={13} style={styles.amount}>
            {t('increment', { amount: formatCurrency(savings_amount, currency ?? data.currency, locale) })}
          </AppText>
        </View>
      ))}
      {purchases.length > shown && (
        <Pressable accessibilityRole="button" onPress={() => setShown(shown + MORE)} style={styles.more}>
          <AppText size="sm" style={styles.moreLabel}>
            {t('showMore')}
          </AppText>
        </Pressable>
      )}
      {purchases.length === 0 && (
        <AppText size={13} style={styles.none}>
          {t(data.purchase_count === 0 ? 'empty' : 'historyUnavailable')}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { color: greys.label, fontWeight: '600' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  title: { flexShrink: 1, maxWidth: '62%', lineHeight: 18, color: greys.label },
  leader: { flex: 1, marginBottom: 4 },
  amount: { lineHeight: 18, color: SAVINGS_GREEN, fontWeight: '700' },
  more: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  moreLabel: { color: tints.deepOrange, fontWeight: '700' },
  none: { lineHeight: 20, color: greys.muted },
});
