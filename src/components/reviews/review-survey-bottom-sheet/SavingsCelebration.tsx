import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { formatCurrency } from '@korvanta/utils/currency';

import { PopIn, Reveal, useCountUp } from './motion';
import type { SavingsSnapshot } from '../survey/submission';

const WHOLE = { minimumFractionDigits: 0, maximumFractionDigits: 0 };

interface Props {
  /** Absent while they load. */
  savings?: SavingsSnapshot;
  failed: boolean;
  onSeeSavings: () => void;
  onRetry: () => void;
  onDismiss: () => void;
  onCounterSettled?: () => void;
}

export function SavingsCelebration({
  savings,
  failed,
  onSeeSavings,
  onRetry,
  onDismiss,
  onCounterSettled,
}: Props) {
  const t = useTranslations('components.reviewSurveyBottomSheet');
  return (
    <View style={styles.column} testID="savings-celebration">
      <Reveal offset={5}>
        <AppText role="heading" size={12} style={styles.eyebrow}>
          {t('niceGrab')}
        </AppText>
      </Reveal>
      {savings ? (
        <SavingsAmount savings={savings} onCounterSettled={onCounterSettled} />
      ) : (
        <View aria-live="polite" style={styles.waiting}>
          {!failed && <ActivityIndicator color={tints.buttonOrange} />}
          <AppText size={15} style={styles.caption}>
            {t(failed ? 'savingsUnavailable' : 'savingsLoading')}
          </AppText>
        </View>
      )}
      <Pressable
        role="button"
        onPress={failed ? onRetry : onSeeSavings}
        style={({ pressed }) => [styles.main, pressed && styles.mainPressed]}
      >
        <AppText size={16} style={styles.mainLabel}>
          {t(failed ? 'savingsRetry' : 'seeSavings')}
        </AppText>
      </Pressable>
      <Pressable role="button" onPress={onDismiss} style={styles.quiet}>
        <AppText size={15} style={styles.caption}>
          {t('savingsNotNow')}
        </AppText>
      </Pressable>
    </View>
  );
}

function SavingsAmount({
  savings,
  onCounterSettled,
}: {
  savings: SavingsSnapshot;
  onCounterSettled?: () => void;
}) {
  const { currency, totalSavings, savingsAmount, year } = savings;
  const t = useTranslations('components.reviewSurveyBottomSheet');
  const locale = useLocale();
  const isReduced = useReducedMotion();
  const [isDone, setIsDone] = useState(false);
  const value = useCountUp({
    from: Math.max(0, totalSavings - savingsAmount),
    to: totalSavings,
    delayMs: 320,
    durationMs: 2200,
    animate: !isReduced,
    onDone() {
      setIsDone(true);
      if (!isReduced) onCounterSettled?.();
    },
  });

  return (
    <View
      accessible
      role="img"
      aria-label={t('savingsTotalA11y', { amount: formatCurrency(totalSavings, currency, locale) })}
      style={styles.amount}
    >
      <Reveal delayMs={120} offset={6} style={styles.figures}>
        <AppText
          size={52}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.55}
          style={styles.counter}
          testID="savings-counter"
        >
          {formatCurrency(value, currency, locale, WHOLE)}
        </AppText>
        {savingsAmount > 0 && (
          <PopIn show={isDone} style={styles.pill}>
            <AppText size={14} style={styles.increment} testID="savings-increment">
              {t('savingsIncrement', { amount: formatCurrency(savingsAmount, currency, locale) })}
            </AppText>
          </PopIn>
        )}
      </Reveal>
      <Reveal delayMs={160} offset={4}>
        <AppText size={15} style={styles.caption}>
          {year ? t('savingsYear', { year: String(year) }) : t('savingsLifetime')}
        </AppText>
      </Reveal>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 8 },
  eyebrow: { fontWeight: '700', letterSpacing: 1.44, textTransform: 'uppercase', color: '#002109' },
  waiting: { minHeight: 96, alignItems: 'center', justifyContent: 'center', gap: 8 },
  amount: { minHeight: 96, alignSelf: 'stretch', justifyContent: 'center' },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
  },
  counter: {
    flexShrink: 1,
    lineHeight: 62,
    fontWeight: '800',
    letterSpacing: -1.82,
    fontVariant: ['tabular-nums'],
    color: greys.ink,
  },
  pill: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 999, backgroundColor: '#FFFFFF' },
  increment: { fontWeight: '700', color: tints.green },
  caption: { textAlign: 'center', color: greys.body },
  main: {
    alignSelf: 'stretch',
    minHeight: 52,
    marginTop: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    borderBottomWidth: 4,
    borderColor: '#0A0A0A',
    backgroundColor: '#2F2F2F',
  },
  mainPressed: { borderBottomWidth: 1, transform: [{ translateY: 3 }, { scale: 0.98 }] },
  mainLabel: { fontWeight: '700', color: '#FFFFFF' },
  quiet: { minHeight: 44, marginTop: 4, marginBottom: -12, justifyContent: 'center', paddingHorizontal: 16 },
});
