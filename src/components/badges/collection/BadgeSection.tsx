import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { triggerSelection, triggerWarningNotification } from '@/lib/platform/haptics';
import { isEarned, isMaxed, type MyBadge } from '@korvanta/user-badges';

import { AnimatedMedallion, type MedallionHandle } from '../AnimatedMedallion';
import type { BadgeHeroOrigin } from '../BadgeHeroOverlay';
import { GAME_COLORS } from '../gameColors';
import { TierPill } from '../TierPill';
import { TierProgress } from './TierProgress';

type OnSelect = (badge: MyBadge, origin: BadgeHeroOrigin) => void;

export function BadgeSection({
  title,
  badges,
  onSelect,
}: {
  title: string;
  badges: MyBadge[];
  onSelect: OnSelect;
}) {
  if (badges.length === 0) return null;
  return (
    <View>
      <View style={styles.titleRow}>
        <AppText accessibilityRole="header" size="base" style={styles.title}>
          {title}
        </AppText>
        <AppText size="sm" style={styles.quiet}>
          {badges.length}
        </AppText>
      </View>
      <View style={styles.grid}>
        {badges.map((badge, index) => (
          <BadgeTile key={badge.id} badge={badge} index={index} onPress={onSelect} />
        ))}
      </View>
    </View>
  );
}

function BadgeTile({ badge, index, onPress }: { badge: MyBadge; index: number; onPress: OnSelect }) {
  const t = useTranslations('components.profile.badges');
  const medallion = useRef<MedallionHandle>(null);
  const frame = useRef<View>(null);
  const earned = isEarned(badge);

  function press() {
    if (earned) {
      medallion.current?.bounce();
      triggerSelection();
    } else {
      medallion.current?.shake();
      triggerWarningNotification();
    }
    frame.current?.measureInWindow((x, y, size) => onPress(badge, { x, y, size }));
  }

  return (
    <Animated.View entering={FadeIn.duration(280).delay(Math.min(index, 11) * 45)} style={styles.cell}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={badge.name}
        onPress={press}
        style={styles.tile}
      >
        <View ref={frame} collapsable={false}>
          <AnimatedMedallion ref={medallion} badge={badge} locked={!earned} />
        </View>
        <AppText size="xs" numberOfLines={2} style={[styles.name, !earned && styles.lockedName]}>
          {badge.name}
        </AppText>
        {badge.tier === null ? (
          <AppText size={11} style={styles.quiet}>
            {t('progressGeneric', { count: badge.count, target: badge.nextThreshold ?? 1 })}
          </AppText>
        ) : (
          <TierPill tier={badge.tier} />
        )}
        {earned && !isMaxed(badge) && <TierProgress badge={badge} style={styles.progress} />}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: 7, marginTop: 18, marginBottom: 6 },
  title: { fontWeight: '700', color: GAME_COLORS.ink },
  quiet: { fontWeight: '600', color: GAME_COLORS.muted },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%' },
  tile: { alignItems: 'center', gap: 6, paddingHorizontal: 4, paddingVertical: 12 },
  name: { fontWeight: '700', textAlign: 'center', color: GAME_COLORS.ink },
  lockedName: { color: GAME_COLORS.muted },
  progress: { width: 64, height: 5 },
});
