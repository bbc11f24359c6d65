import { useEffect, useId, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { useLocale, useTranslations } from 'use-intl';

import { SunburstRays } from '@/components/badges/SunburstRays';
import { AppText } from '@/components/design-system/AppText';
import { IconAction } from '@/components/design-system/icon-action';
import { ChevronLeftIcon } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import type { CommunityCountdownParts, CommunitySubforum } from '@/lib/community/forums';
import { triggerRigidImpact } from '@/lib/platform/haptics';
import { twoDigits } from '@korvanta/utils/texts';

import { CommunityForumMedallion, type CommunityForumMedallionHandle } from '../CommunityForumMedallion';
import { Entrance } from '../marks/Entrance';
import { COMMUNITY_CARD, COMMUNITY_INK } from '../palette';
import { unlockDateText } from './unlockDate';

interface Props {
  forum: CommunitySubforum;
  countdown: CommunityCountdownParts;
  onBack: () => void;
}

const MEDALLION_SIZE = 164;
const TAUNTS = ['taunts.0', 'taunts.1', 'taunts.2'] as const;

/** The whole screen of a forum that has yet to open. */
export function CommunityForumLock({ forum, countdown, onBack }: Props) {
  const t = useTranslations('components.pages.community.forum');
  const tCommon = useTranslations('common');
  const language = useLocale();
  const insets = useSafeAreaInsets();
  const { days, hours, minutes, seconds } = countdown;
  useStatusBarStyle('light');

  return (
    <View testID={`community-forum-locked-${forum.slug}`} style={styles.screen}>
      <LinearGradient colors={forum.theme.background} style={StyleSheet.absoluteFill} />
      <Glow color={forum.theme.glow} />
      <View style={[styles.top, { marginTop: insets.top + 6, marginLeft: insets.left + 16 }]}>
        <IconAction
          tone="dark"
          size={40}
          accessibilityLabel={tCommon('goBack')}
          testID="community-forum-back"
          onPress={onBack}
        >
          <ChevronLeftIcon size={22} color="#FFFFFF" />
        </IconAction>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.content}
      >
        <Stage forum={forum} />
        <Entrance delay={80} duration={380} y={25} style={styles.copy}>
          <AppText accessibilityRole="header" size="3xl" style={styles.title}>
            {forum.name}
          </AppText>
          <AppText size={15} style={styles.until}>
            {t('lockedUntil', { date: unlockDateText(forum.unlocksAt, language) })}
          </AppText>
          <View
            accessible
            accessibilityRole="timer"
            accessibilityLabel={t('unlocksInA11y', { days, hours, minutes })}
            testID="community-forum-countdown"
            style={styles.countdown}
          >
            <TimePod value={days} label={t('unitDays')} />
            <TimePod value={hours} label={t('unitHours')} />
            <TimePod value={minutes} label={t('unitMinutes')} />
            <TimePod value={seconds} label={t('unitSeconds')} />
          </View>
        </Entrance>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: insets.bottom + 12 }]}>
        <PrimaryAction
          variant="white"
          label={t('backToCommunity')}
          testID="community-forum-back-cta"
          onPress={onBack}
        />
      </View>
    </View>
  );
}

function Glow({ color }: { color: string }) {
  const id = `glow${useId().replace(/\W/g, '')}`;
  return (
    <View style={styles.glow}>
      <Svg width="100%" height="100%">
        <Defs>
          <RadialGradient id={id} cx="50%" cy="30%" r="60%">
            <Stop offset={0} stopColor={color} stopOpacity={0.38} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

function Stage({ forum }: { forum: CommunitySubforum }) {
  const t = useTranslations('components.pages.community.forum');
  const { width } = useWindowDimensions();
  const medallion = useRef<CommunityForumMedallionHandle>(null);
  const [taps, setTaps] = useState(0);
  const taunt = TAUNTS[(taps - 1) % TAUNTS.length];

  function tease() {
    void triggerRigidImpact();
    medallion.current?.shake();
    setTaps(taps + 1);
  }

  return (
    <View style={styles.stage}>
      <View style={styles.rays}>
        <SunburstRays
          size={Math.min(380, 1.05 * width)}
          hostSize={MEDALLION_SIZE}
          color={forum.theme.medal[1]}
          glow={forum.theme.glow}
          rayCount={14}
        />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('lockedA11y', { name: forum.name })}
        testID="community-forum-medallion"
        onPress={tease}
        style={styles.medallion}
      >
        <CommunityForumMedallion ref={medallion} forum={forum} size={MEDALLION_SIZE} locked />
      </Pressable>
      <View accessibilityLiveRegion="polite" style={styles.tauntPlace}>
        {taunt && (
          <Entrance key={taps} duration={120} style={styles.taunt}>
            <AppText size="sm" style={styles.tauntText}>
              {t(taunt)}
            </AppText>
          </Entrance>
        )}
      </View>
    </View>
  );
}

function TimePod({ value, label }: { value: number; label: string }) {
  const reducedMotion = useReducedMotion();
  const tick = useSharedValue(1);
  const shownValue = useRef(value);
  useEffect(() => {
    const hasChanged = value !== shownValue.current;
    shownValue.current = value;
    if (!hasChanged || reducedMotion) return;
    const settle = withTiming(1, { duration: 160, easing: Easing.out(Easing.cubic) });
    tick.set(withSequence(withTiming(1.08, { duration: 80 }), settle));
  }, [value, reducedMotion, tick]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: tick.get() }] }));

  return (
    <View style={styles.pod}>
      <Animated.View style={pulse}>
        <AppText size={28} style={styles.digits}>
          {twoDigits(value)}
        </AppText>
      </Animated.View>
      <AppText size={11} numberOfLines={1} style={styles.unit}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#0B1020' },
  glow: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  top: { position: 'absolute', zIndex: 1 },
  scroller: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', paddingTop: 72, paddingBottom: 24, overflow: 'hidden' },
  stage: { height: 240, alignItems: 'center', justifyContent: 'center' },
  rays: { position: 'absolute', width: MEDALLION_SIZE, height: MEDALLION_SIZE, pointerEvents: 'none' },
  medallion: { borderRadius: MEDALLION_SIZE / 2 },
  tauntPlace: { position: 'absolute', top: 8, pointerEvents: 'none' },
  taunt: { paddingHorizontal: 14, paddingVertical: 7, borderRadius: 16, backgroundColor: COMMUNITY_CARD },
  tauntText: { fontWeight: '700', color: COMMUNITY_INK },
  copy: { alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  title: { textAlign: 'center', color: '#FFFFFF' },
  until: { lineHeight: 22, textAlign: 'center', color: 'rgba(255, 255, 255, 0.78)' },
  countdown: { flexDirection: 'row', gap: 10, width: '100%', maxWidth: 350, marginTop: 14 },
  pod: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.14)',
    backgroundColor: 'rgba(255, 255, 255, 0.09)',
    boxShadow: '0px 4px 0px rgba(0, 0, 0, 0.3)',
  },
  digits: { fontVariant: ['tabular-nums'], color: '#FFFFFF' },
  unit: {
    fontWeight: '700',
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: 'rgba(255, 255, 255, 0.6)',
  },
  footer: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
});
