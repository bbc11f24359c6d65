import { type Ref, useImperativeHandle } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { clamp, useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { PathMask } from '@/lib/platform/masks';

import { TicketFrame } from './ticket/TicketFrame';
import { TicketGlints, TicketGloss } from './ticket/TicketLights';
import { TICKET_HEIGHT, ticketOutline } from './ticket/ticketOutline';
import { useTicketMotion } from './ticket/useTicketMotion';

export interface GoldenTicketHandle {
  playPressAnimation(): void;
}

interface Props {
  /** Null where they are not known. */
  entries: number | null;
  userCode?: string;
  prizeName?: string | null;
  loading: boolean;
  /** 0 until its place has been measured. */
  width: number;
  onPress: () => void;
  ref?: Ref<GoldenTicketHandle>;
}

const INK = '#4A3310';
const UNKNOWN = '—';
const GOLD = ['#C9A227', '#D4AF37', '#E8C547', '#F4D678', '#E8C547', '#D4AF37', '#C9A227'];
const GOLD_STOPS = [0, 0.15, 0.35, 0.5, 0.65, 0.85, 1];

/** The shopper's stake in the giveaway. It tilts with the phone and under the finger. */
export function GoldenTicket({ entries, userCode, prizeName, loading, width, onPress, ref }: Props) {
  const t = useTranslations('components.profile.giveaway');
  const reducedMotion = useReducedMotion();
  const { pose, touch, playPressAnimation } = useTicketMotion(width);
  const { roll, pitch, pressDepth, tiltX, tiltY } = pose;
  useImperativeHandle(ref, () => ({ playPressAnimation }));

  const turning = useAnimatedStyle(() => {
    const [sideways, forwards] = [clamp(roll.get(), -1, 1), clamp(pitch.get(), -1, 1)];
    return {
      transform: [
        { perspective: 800 },
        { translateX: 8 * sideways },
        { translateY: 6 * forwards },
        { scale: 1 - 0.035 * pressDepth.get() },
        { rotateX: `${tiltX.get() - 5 * forwards}deg` },
        { rotateY: `${tiltY.get() + 5 * sideways}deg` },
      ],
    };
  });
  const shadow = useAnimatedStyle(() => ({ opacity: 1 - (2 / 3) * pressDepth.get() }));

  if (width <= 0) return <View style={styles.place} />;
  const stub = (
    <View style={styles.stub}>
      <AppText size={11} numberOfLines={1} style={styles.code}>
        {userCode?.toUpperCase() || UNKNOWN}
      </AppText>
    </View>
  );
  return (
    <Pressable {...touch} accessibilityRole="button" onPress={() => onPress()} testID="golden-ticket">
      <Animated.View style={[styles.ticket, turning]}>
        <Animated.View style={[styles.shadowPlate, shadow]} />
        <PathMask path={ticketOutline(width)} width={width} height={TICKET_HEIGHT}>
          <LinearGradient
            colors={GOLD}
            locations={GOLD_STOPS}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={styles.body}
          >
            {stub}
            <View style={styles.middle}>
              {loading ? (
                <ActivityIndicator size="large" color={INK} />
              ) : (
                <>
                  <AppText size={11} numberOfLines={1} style={[styles.small, styles.caption]}>
                    {t('raffleEntries')}
                  </AppText>
                  <AppText
                    size={54}
                    numberOfLines={1}
                    adjustsFontSizeToFit
                    style={styles.count}
                    testID="giveaway-entries"
                  >
                    {entries?.toLocaleString() ?? UNKNOWN}
                  </AppText>
                  {!!prizeName && (
                    <AppText size={10} numberOfLines={2} style={styles.small}>
                      {prizeName.replace(/!+$/, '')}
                    </AppText>
                  )}
                </>
              )}
            </View>
            {stub}
          </LinearGradient>
          {!reducedMotion && <TicketGlints width={width} pose={pose} />}
          <TicketGloss pose={pose} />
          <TicketFrame width={width} />
        </PathMask>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { height: TICKET_HEIGHT },
  // A touch is placed within the ticket, not within whatever layer it has hit.
  ticket: { pointerEvents: 'none' },
  shadowPlate: {
    position: 'absolute',
    top: 8,
    bottom: 8,
    left: 14,
    right: 14,
    borderRadius: 12,
    backgroundColor: '#D4AF37',
    boxShadow: '-5px -6px 20px rgba(255,255,255,0.9), 6px 8px 24px rgba(138,106,23,0.45)',
  },
  body: { flex: 1, flexDirection: 'row' },
  stub: { width: 48, alignItems: 'center', justifyContent: 'center' },
  code: {
    width: 96,
    maxWidth: 96,
    fontWeight: '700',
    letterSpacing: 2,
    textAlign: 'center',
    color: INK,
    transform: [{ rotate: '90deg' }],
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: -10 },
  small: {
    fontWeight: '600',
    letterSpacing: 0.8,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: INK,
    opacity: 0.85,
  },
  caption: { fontWeight: '700', letterSpacing: 1.2 },
  // The padding keeps the tight spacing from cutting into the last digit.
  count: {
    marginTop: -2,
    paddingHorizontal: 4,
    lineHeight: 58,
    letterSpacing: -2,
    fontVariant: ['tabular-nums'],
    color: INK,
  },
});
