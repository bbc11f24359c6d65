import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import type { UserSavingsResponse } from '@korvanta/api';

import { ReceiptEdge, ReceiptHeading, ReceiptLabel, ReceiptRule, ReceiptTotal } from './receiptParts';
import { isWrappedUnlocked, monthsOf, rankOf } from './savingsFigures';
import { MonthlyChart } from './statement/MonthlyChart';
import { Purchases } from './statement/Purchases';
import { WrappedBanner } from './statement/WrappedBanner';
import { useSavingsDate } from './useSavingsDate';

interface SavingsStatementProps {
  data: UserSavingsResponse;
  onWrapped?: () => void;
  /** Opens the yearly receipt on any day. */
  preview?: boolean;
}

/** All that a shopper has saved, on one long paper receipt. */
export function SavingsStatement({ data, onWrapped, preview = false }: SavingsStatementProps) {
  const t = useTranslations('components.savings');
  const { bottom } = useSafeAreaInsets();
  const isReduced = useReducedMotion();
  const today = useSavingsDate();
  const thisMonth = rankOf(data.monthly_percentile);

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      testID="savings-statement"
    >
      <Animated.View entering={isReduced ? undefined : FadeInDown.duration(240)}>
        <ReceiptEdge />
        <View style={styles.paper}>
          <ReceiptHeading title={t('statement')} year={data.year} />
          <ReceiptRule />
          <View style={styles.total}>
            <ReceiptLabel>{t('totalSaved')}</ReceiptLabel>
            <ReceiptTotal data={data} size={44} />
            {thisMonth && (
              <AppText size={13} style={styles.comparison}>
                {t('monthlyComparison', { percent: thisMonth.ahead })}
              </AppText>
            )}
          </View>
          {monthsOf(data).length > 0 && (
            <>
              <ReceiptRule />
              <MonthlyChart data={data} currentMonth={today.getUTCMonth()} />
            </>
          )}
          <ReceiptRule />
          <Purchases data={data} />
          <ReceiptLabel size={9} style={styles.motto}>
            ★ {t('keepSeeking')} ★
          </ReceiptLabel>
        </View>
        <ReceiptEdge bottom />
      </Animated.View>
      <WrappedBanner
        year={data.year ?? today.getUTCFullYear()}
        isUnlocked={preview ? !!data.year : isWrappedUnlocked(data.year, today)}
        onPress={onWrapped}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: greys.fill },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 20, padding: 20 },
  paper: { gap: 16, padding: 20, backgroundColor: '#FFFFFF' },
  total: { gap: 4 },
  comparison: { color: greys.muted },
  motto: { marginTop: 4, color: greys.faint, textAlign: 'center' },
});
