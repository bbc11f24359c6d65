import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, TicketCheck } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';

export const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

export function usePrizeHeadline(prize: string | null | undefined): string {
  const t = useTranslations('components.harlidGiveaway');
  return prize ? t('cardHeadlineWithPrize', { prize }) : t('cardHeadlineFallback');
}

/** The face of an invitation; whoever shows it takes the press. */
export function AmberStrip({ label, children }: { label: string; children?: ReactNode }) {
  return (
    <LinearGradient {...DIAGONAL} colors={[tints.amber, '#D97706', '#B45309']} style={styles.strip}>
      <AppText size={15} style={styles.stripText}>
        {label}
      </AppText>
      <ChevronRight size={18} color="#FFFFFF" />
      {children}
    </LinearGradient>
  );
}

export function InfoBlock({ title, message }: { title: string; message: string }) {
  return (
    <View style={styles.info}>
      <AppText size={15} style={styles.title}>
        {title}
      </AppText>
      <AppText size={13} style={styles.message}>
        {message}
      </AppText>
    </View>
  );
}

export function EnteredBadge({ entryNumber, prizeName }: { entryNumber: number; prizeName?: string | null }) {
  const t = useTranslations('components.harlidGiveaway');
  return (
    <View role="status" style={styles.entered}>
      <View style={styles.circle}>
        <TicketCheck size={26} color="#059669" />
      </View>
      <AppText size="xl" style={styles.title}>
        {t('alreadyEnteredTitle')}
      </AppText>
      <AppText size={13} style={[styles.message, styles.centered]}>
        {prizeName ? t('alreadyEnteredMessageWithPrize', { prize: prizeName }) : t('alreadyEnteredMessage')}
      </AppText>
      <LinearGradient
        {...DIAGONAL}
        colors={['#FFFBEB', tints.paleAmber, '#FFFBEB']}
        style={styles.numberPanel}
      >
        <AppText size={11} style={styles.numberLabel}>
          {t('yourEntryNumberLabel')}
        </AppText>
        <AppText
          size={56}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.number}
        >{`#${entryNumber}`}</AppText>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    overflow: 'hidden',
    padding: 14,
    borderRadius: 14,
    boxShadow: '0px 3px 8px rgba(180,83,9,0.3)',
  },
  stripText: { flexShrink: 1, fontWeight: '700', color: '#FFFFFF' },
  info: { gap: 4, padding: 18, borderRadius: 18, backgroundColor: greys.fill },
  title: { fontWeight: '700', color: greys.ink },
  message: { color: greys.body },
  centered: { textAlign: 'center' },
  entered: {
    alignItems: 'center',
    gap: 8,
    padding: 20,
    borderWidth: 1,
    borderColor: greys.line,
    borderRadius: 22,
  },
  circle: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: '#D1FAE5',
  },
  numberPanel: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: 8,
    padding: 14,
    borderWidth: 1.5,
    borderColor: '#FCD34D',
    borderRadius: 16,
  },
  numberLabel: { fontWeight: '700', letterSpacing: 2, textTransform: 'uppercase', color: '#B45309' },
  number: { lineHeight: 66, color: '#78350F' },
});
