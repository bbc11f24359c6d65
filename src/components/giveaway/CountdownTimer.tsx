import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Clock } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { twoDigits } from '@korvanta/utils/texts';

import { compactWording } from './countdown';
import { useCountdown } from './useCountdown';

interface CountdownTimerProps {
  drawDate: Date | string | number;
  /** "large" is for dark grounds. */
  variant?: 'compact' | 'glassWarm' | 'large' | 'largeLight';
  activeText?: string;
  expiredText?: string;
}

/** The time left until a draw, and a closing text after it. */
export function CountdownTimer({
  drawDate,
  variant,
  activeText = 'Drawing in',
  expiredText = 'Drawing ended',
}: CountdownTimerProps) {
  const t = useTranslations('common.countdown');
  const left = useCountdown(new Date(drawDate).getTime());
  const isGlass = variant === 'glassWarm';
  const light = variant === 'largeLight';

  if (!isGlass && !light && variant !== 'large') {
    return (
      <View style={styles.pill}>
        <Clock size={14} color={tints.orange} />
        <AppText size={14} style={styles.pillText}>
          {left.expired ? expiredText : `${activeText} ${compactWording(left)}`}
        </AppText>
      </View>
    );
  }
  if (left.expired) {
    return (
      <View style={isGlass ? styles.glassEnd : styles.end}>
        <AppText size={isGlass ? 15 : 15.75} style={isGlass ? styles.glassEndText : styles.endText}>
          {expiredText}
        </AppText>
      </View>
    );
  }

  const units = [
    { label: t('days'), value: left.days },
    { label: t('hrs'), value: left.hours },
    { label: t('mins'), value: left.minutes },
    { label: t('secs'), value: left.seconds },
  ];
  return (
    <View style={styles.centred}>
      <AppText
        size={isGlass ? 11 : 10.5}
        style={isGlass ? styles.glassCaption : [styles.caption, light && styles.muted]}
      >
        {activeText}
      </AppText>
      <View style={[styles.row, { gap: isGlass ? 8.75 : 7 }]}>
        {units.map((unit, index) => (
          <Fragment key={unit.label}>
            {!isGlass && index > 0 && (
              <AppText aria-hidden size={15.75} style={[styles.colon, light && { color: greys.faint }]}>
                :
              </AppText>
            )}
            {isGlass ? <GlassTimePod {...unit} /> : <TimeBox {...unit} light={light} />}
          </Fragment>
        ))}
      </View>
    </View>
  );
}

type Unit = { value: number; label: string };

const TimeBox = ({ value, label, light }: Unit & { light: boolean }) => (
  <View style={styles.centred}>
    <View style={[styles.box, light && { backgroundColor: greys.line }]}>
      <AppText size={21} style={[styles.digits, { lineHeight: 28, color: light ? greys.charcoal : '#fff' }]}>
        {twoDigits(value)}
      </AppText>
    </View>
    <AppText size={10} style={[styles.boxLabel, light && styles.muted]}>
      {label}
    </AppText>
  </View>
);

const GlassTimePod = ({ value, label }: Unit) => (
  <View style={styles.pod}>
    <AppText size={24} style={[styles.digits, { letterSpacing: -0.5 }]}>
      {twoDigits(value)}
    </AppText>
    <AppText size={10} style={styles.podLabel}>
      {label}
    </AppText>
  </View>
);

const HALF_BLACK = 'rgba(0,0,0,0.5)';

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: 10.5,
    paddingVertical: 7,
    borderRadius: 999,
    backgroundColor: '#ffffffe6',
  },
  pillText: { fontWeight: '600', color: greys.charcoal, fontVariant: ['tabular-nums'] },
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  muted: { color: greys.muted },
  digits: { fontWeight: '700', color: '#000', fontVariant: ['tabular-nums'] },
  caption: {
    minHeight: 14,
    marginBottom: 10.5,
    lineHeight: 14,
    fontWeight: '600',
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: '#fff',
  },
  colon: { marginBottom: 17.5, fontWeight: '700', color: '#ffffff66' },
  box: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10.5,
    backgroundColor: '#ffffff33',
  },
  boxLabel: {
    marginTop: 5.25,
    fontWeight: '500',
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: '#ffffffcc',
  },
  end: { alignItems: 'center', padding: 14, borderRadius: 10.5, backgroundColor: greys.fill },
  endText: { lineHeight: 24.5, fontWeight: '700', color: greys.muted },
  glassCaption: {
    marginBottom: 12,
    fontWeight: '700',
    letterSpacing: 1.4,
    textTransform: 'uppercase',
    color: HALF_BLACK,
  },
  /* Narrower where four do not fit beside each other. */
  pod: {
    width: 68,
    flexShrink: 1,
    minHeight: 68,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    borderRadius: 20,
    borderCurve: 'continuous',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.fill,
    backgroundColor: '#fff',
    boxShadow: '0px 2px 7px rgba(17, 24, 39, 0.08)',
  },
  podLabel: {
    marginTop: 4,
    fontWeight: '600',
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: HALF_BLACK,
  },
  glassEnd: {
    alignItems: 'center',
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: '#fff',
  },
  glassEndText: { fontWeight: '700', color: HALF_BLACK },
});
