import SquareLock02Glyph from '@hugeicons/core-free-icons/SquareLock02Icon';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';
import { Check } from '@/components/design-system/icons';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { isTierName, type MyBadge, TIER_COLORS } from '@korvanta/user-badges';

import { FilledStar } from '../FilledStar';
import { tierMetal } from '../tierArt';
import { badgeCountLabel } from './badgeCountLabel';

const MUTED = 'rgba(255,255,255,0.68)';
const TRACK = 'rgba(255,255,255,0.18)';
const UNKNOWN_TIER = { background: greys.fill, text: greys.muted };

/** A badge's tiers on a dark ground, joined by a line that is coloured as far as they are reached. */
export function TierLadder({ badge }: { badge: MyBadge }) {
  const t = useTranslations('components.profile.badges');
  const reducedMotion = useReducedMotion();
  const { id, tiers } = badge;
  const reached = badge.tierIndex ?? -1;
  const nameOf = (tier: string) => (isTierName(tier) ? t(`tier.${tier}`) : tier);
  const zoom = (index: number) => (reducedMotion ? undefined : ZoomIn.delay(index * 90).springify());

  /** The stretch that leads from this tier to the next. */
  function stretchAfter(index: number) {
    if (index < 0 || index === tiers.length - 1) return <View style={styles.stretch} />;
    const color = index < reached ? tierMetal(tiers[index]?.tier).accent : TRACK;
    return <View style={[styles.stretch, { backgroundColor: color }]} />;
  }

  const [only] = tiers;
  if (only && tiers.length === 1) {
    return (
      <Animated.View entering={zoom(0)} style={styles.single}>
        <TierNode tier={only.tier} name={nameOf(only.tier)} earned={reached >= 0} current />
        <View>
          <AppText size="xs" style={styles.name}>
            {nameOf(only.tier)}
          </AppText>
          <AppText size="xs" style={styles.muted}>
            {badgeCountLabel(id, only.threshold, t)}
          </AppText>
        </View>
      </Animated.View>
    );
  }
  return (
    <View style={styles.ladder}>
      {tiers.map(({ tier, threshold }, index) => (
        <Animated.View key={index} entering={zoom(index)} style={styles.column}>
          <View style={styles.line}>
            {stretchAfter(index - 1)}
            <TierNode tier={tier} name={nameOf(tier)} earned={index <= reached} current={index === reached} />
            {stretchAfter(index)}
          </View>
          <AppText
            size="xs"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.8}
            style={styles.name}
          >
            {nameOf(tier)}
          </AppText>
          <AppText size={10} numberOfLines={2} style={styles.threshold}>
            {badgeCountLabel(id, threshold, t)}
          </AppText>
        </Animated.View>
      ))}
    </View>
  );
}

function TierNode({
  tier,
  name,
  earned,
  current,
}: {
  tier: string;
  name: string;
  earned: boolean;
  current: boolean;
}) {
  const { background, text } = isTierName(tier) ? TIER_COLORS[tier] : UNKNOWN_TIER;
  const Mark = current ? FilledStar : Check;
  return (
    <View
      accessible
      role="img"
      aria-label={name}
      style={[styles.node, earned && { backgroundColor: background, borderColor: tierMetal(tier).accent }]}
    >
      {earned ? (
        <Mark size={16} color={text} />
      ) : (
        <Glyph shapes={SquareLock02Glyph} size={14} color={MUTED} strokeWidth={2.25} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  single: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10.5 },
  ladder: { flexDirection: 'row', marginHorizontal: -16 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginBottom: 4 },
  stretch: { flex: 1, height: 8 },
  node: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 18,
    borderColor: 'rgba(255,255,255,0.34)',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  name: { fontWeight: '700', color: '#FFFFFF' },
  muted: { color: MUTED },
  threshold: { maxWidth: '100%', paddingHorizontal: 3, lineHeight: 12, textAlign: 'center', color: MUTED },
});
