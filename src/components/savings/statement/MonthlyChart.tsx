import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import type { UserSavingsResponse } from '@korvanta/api';
import { formatCurrency } from '@korvanta/utils/currency';

import { ReceiptLabel } from '../receiptParts';
import { barHeight, bestMonthOf, monthName, monthsOf, wholeAmount } from '../savingsFigures';

export function MonthlyChart({ data, currentMonth }: { data: UserSavingsResponse; currentMonth: number }) {
  const t = useTranslations('components.savings');
  const locale = useLocale();
  const months = monthsOf(data);
  const best = bestMonthOf(months);

  return (
    <View style={styles.part}>
      <View style={styles.heading}>
        <ReceiptLabel>{t('byMonth')}</ReceiptLabel>
        {best && (
          <AppText size="xs" style={styles.best}>
            {t('bestMonthAmount', {
              month: monthName(best.month, 'short', locale),
              amount: wholeAmount(best.amount, data, locale),
            })}
          </AppText>
        )}
      </View>
      <View role="group" accessibilityLabel={t('monthlyChart')} style={styles.chart}>
        {Array.from({ length: 12 }, (_, month) => {
          const amount = months[month] ?? 0;
          const color = amount <= 0 ? '#F0F1F4' : month === currentMonth ? '#16A34A' : greys.outline;
          return (
            <View
              key={month}
              accessible
              role="img"
              accessibilityLabel={`${monthName(month, 'short', locale)}: ${formatCurrency(amount, data.currency, locale)}`}
              style={styles.column}
            >
              <View style={[styles.bar, { height: barHeight(amount, months), backgroundColor: color }]} />
              <AppText size={9} style={styles.month}>
                {monthName(month, 'narrow', locale)}
              </AppText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 6 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  best: { color: greys.label, fontWeight: '600' },
  chart: { flexDirection: 'row', gap: 5, height: 108 },
  column: { flex: 1, justifyContent: 'flex-end', gap: 6 },
  bar: { borderRadius: 4 },
  month: { color: greys.muted, textAlign: 'center' },
});
