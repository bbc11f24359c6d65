import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, PlusIcon } from '@/components/design-system/icons';
import {
  defaultShowcaseBadges,
  earnedCount,
  isEarned,
  MAX_DISPLAY_BADGES,
  type MyBadge,
  nextMilestone,
  resolveDisplayBadges,
} from '@korvanta/user-badges';

import { AnimatedMedallion } from './AnimatedMedallion';
import { BadgeMedallion } from './BadgeMedallion';
import { TierProgress } from './collection/TierProgress';
import { FeaturedBadgeTag } from './FeaturedBadgeTag';
import { GAME_COLORS } from './gameColors';
import { TierPill } from './TierPill';

interface Props {
  displayBadges?: readonly string[] | null;
  badges: MyBadge[] | null;
  onPress: () => void;
}

/** The card of the profile tab: the badges on display, and the one that is nearest to its next tier. */
export function BadgeShowcase({ displayBadges, badges, onPress }: Props) {
  const t = useTranslations('components.profile.badges');
  if (!badges) return null;
  const chosen = resolveDisplayBadges(displayBadges, badges);
  const shown = chosen.length > 0 ? chosen : defaultShowcaseBadges(badges);
  const milestone = nextMilestone(badges);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('entryLabel')}
      onPress={() => onPress()}
      style={styles.card}
      testID="badge-showcase"
    >
      <View style={styles.line}>
        <AppText size="base" style={[styles.strong, styles.grow]}>
          {t('showcase.title')}
        </AppText>
        <AppText size="sm" style={styles.quiet}>
          {t('showcase.count', { earned: earnedCount(badges), total: badges.length })}
        </AppText>
        <ChevronRight size={16} color={greys.faint} />
      </View>
      <View style={styles.row}>
        {shown.map((badge, index) => (
          <View key={badge.id} style={styles.column}>
            <AnimatedMedallion badge={badge} index={index} alive />
            <AppText size="xs" numberOfLines={2} style={[styles.strong, styles.centered]}>
              {badge.name}
            </AppText>
            {!!badge.tier && <TierPill tier={badge.tier} />}
            {index === 0 && <FeaturedBadgeTag />}
          </View>
        ))}
        {Array.from({ length: MAX_DISPLAY_BADGES - shown.length }, (_, index) => (
          <EmptySlot key={index} label={t('showcase.emptySlot')} />
        ))}
      </View>
      {milestone && (
        <View style={styles.milestone}>
          <BadgeMedallion badge={milestone} locked={!isEarned(milestone)} />
          <View style={styles.grow}>
            <AppText size={10} style={[styles.quiet, styles.eyebrow]}>
              {t('showcase.nextBadge')}
            </AppText>
            <AppText size="sm" numberOfLines={1} style={styles.strong}>
              {milestone.name}
            </AppText>
            <View style={styles.line}>
              <TierProgress badge={milestone} style={styles.track} />
              <AppText size="xs" style={styles.quiet}>
                {t('progressGeneric', { count: milestone.count, target: milestone.nextThreshold ?? 1 })}
              </AppText>
            </View>
          </View>
        </View>
      )}
    </Pressable>
  );
}

function EmptySlot({ label }: { label: string }) {
  return (
    <View style={styles.column}>
      <View style={styles.emptyCircle}>
        <PlusIcon size={22} color={greys.faint} />
      </View>
      <AppText size="xs" numberOfLines={1} style={styles.quiet}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 14,
    padding: 18,
    borderRadius: 28,
    boxShadow: '0px 4px 18px rgba(15, 23, 42, 0.05)',
    backgroundColor: '#FFFFFF',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grow: { flex: 1 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  column: { width: 88, flexShrink: 1, alignItems: 'center', gap: 5 },
  strong: { fontWeight: '700', color: GAME_COLORS.ink },
  quiet: { fontWeight: '600', color: GAME_COLORS.muted },
  centered: { textAlign: 'center' },
  eyebrow: { letterSpacing: 0.5, textTransform: 'uppercase' },
  emptyCircle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: greys.outline,
    borderRadius: 28,
  },
  milestone: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: greys.hint,
  },
  track: { flex: 1, height: 8 },
});
