import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ArrivalNotice } from '@/components/design-system/ArrivalNotice';
import { DialogName } from '@/components/design-system/DialogName';
import { Share2 } from '@/components/design-system/icons';
import { CelebrationBackdrop } from '@/components/design-system/popup/celebration-backdrop';
import { CelebrationHero } from '@/components/design-system/popup/celebration-hero';
import { popupTokens } from '@/components/design-system/popup/popup-tokens';
import { useSheetBackHandler } from '@/components/design-system/sheet/useSheetBackHandler';
import { SheetFocusTrap } from '@/components/design-system/SheetFocusTrap';
import { useGiveWay, useHeldPage } from '@/components/design-system/useGiveWay';
import { useAnalytics } from '@/hooks/useAnalytics';
import { usePromptHold } from '@/hooks/usePromptTurn';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import {
  triggerLightImpact,
  triggerMediumImpact,
  triggerSelection,
  triggerSuccessNotification,
} from '@/lib/platform/haptics';
import { openShareSheet } from '@/lib/platform/openShareSheet';
import { badgeSlug, isEarned, type MyBadge } from '@korvanta/user-badges';

import { AnimatedMedallion, type MedallionHandle } from './AnimatedMedallion';
import { CelebrationActions, COMPACT_BELOW } from './CelebrationActions';
import { Confetti } from './Confetti';
import { CONFETTI_FALL_MS } from './effects/confettiPieces';
import { TierRays } from './effects/TierRays';
import { badgeCountLabel } from './hero/badgeCountLabel';
import { TierLadder } from './hero/TierLadder';
import { type BadgeHeroOrigin, useHeroMotion } from './hero/useHeroMotion';
import { EASTER_EGG_TAPS } from './tierArt';
import { TierPill } from './TierPill';

export type { BadgeHeroOrigin };

interface Props {
  badge: MyBadge;
  origin: BadgeHeroOrigin;
  /** The medallion is back on its tile: the caller takes the overlay away. */
  onClose: () => void;
}

/** One badge, large, with its count and its tiers. */
export function BadgeHeroOverlay({ badge, origin, onClose }: Props) {
  const t = useTranslations('components.profile.badges');
  const { track } = useAnalytics();
  const reducedMotion = useReducedMotion();
  const { width, height } = useWindowDimensions();
  const compact = height < COMPACT_BELOW;
  const heroScale = height < 650 ? 0.66 : compact ? 0.8 : 1;
  const motion = useHeroMotion(origin, heroScale, onClose);
  const medallion = useRef<MedallionHandle>(null);
  const taps = useRef(0);
  const [isRaining, setIsRaining] = useState(false);
  const earned = isEarned(badge);
  usePromptHold('sheet');
  useSheetBackHandler(true, motion.close);
  useGiveWay(true, motion.close);
  useHeldPage(true, motion.close, motion.close);

  const tickCount = reducedMotion ? 0 : (badge.tierIndex ?? -1) + 1;
  useEffect(() => {
    const ticks = Array.from({ length: tickCount }, (_, tick) =>
      setTimeout(triggerLightImpact, 260 + tick * 90),
    );
    return () => ticks.forEach(clearTimeout);
  }, [tickCount]);

  useEffect(() => {
    if (!isRaining) return;
    const timer = setTimeout(() => setIsRaining(false), CONFETTI_FALL_MS);
    return () => clearTimeout(timer);
  }, [isRaining]);

  function tap() {
    medallion.current?.bounce();
    triggerSelection();
    taps.current += 1;
    if (taps.current % EASTER_EGG_TAPS !== 0) return;
    setIsRaining(true);
    triggerSuccessNotification();
  }

  function spin() {
    medallion.current?.spin();
    triggerMediumImpact();
  }

  function share() {
    void track('profile_badge_share_opened', { badge: badge.id });
    const message = t('detail.shareMessage', { badge: badge.name, link: WEB_ORIGIN });
    openShareSheet({ title: badge.name, message }).then(
      ({ action, activityType }) => {
        if (action !== 'shared') return;
        void track('profile_badge_shared', {
          badge: badge.id,
          tier: badge.tier,
          share_method: activityType ?? 'unknown',
        });
      },
      (error) => {
        logger.error({ context: LOG_CONTEXTS.UI }, 'Failed to share badge:', error);
        void track('profile_badge_share_failed', { badge: badge.id });
      },
    );
  }

  const hero = (
    <>
      {earned && <TierRays tier={badge.tier} active />}
      <GestureDetector gesture={motion.tiltDrag}>
        <Pressable role="img" aria-label={badge.name} onPress={tap} onLongPress={spin}>
          <View style={styles.untouchable}>
            <AnimatedMedallion ref={medallion} badge={badge} size="hero" locked={!earned} alive />
          </View>
        </Pressable>
      </GestureDetector>
    </>
  );
  const details = (
    <View>
      <AppText size="xs" style={[styles.eyebrow, { marginTop: compact ? 2 : 8 }]}>
        {t(badgeSlug(badge.id) === 'breaking_a_sweat' ? 'detail.bestStreak' : 'detail.currentProgress')}
      </AppText>
      <AppText
        size={compact ? 28 : 36}
        numberOfLines={2}
        style={[styles.count, { lineHeight: compact ? 34 : 44 }]}
        testID="badge-current-count"
      >
        {badgeCountLabel(badge.id, badge.count, t)}
      </AppText>
      {badge.tiers.length > 0 && (
        <AppText size="xs" style={[styles.eyebrow, compact ? styles.compactTiers : styles.tiers]}>
          {t('detail.tiersTitle')}
        </AppText>
      )}
      <TierLadder badge={badge} />
    </View>
  );

  return (
    <View style={styles.overlay}>
      <ArrivalNotice />
      <SheetFocusTrap />
      <DialogName />
      <CelebrationBackdrop animatedStyle={motion.backdropStyle} onPress={motion.close} />
      {isRaining && <Confetti width={width} height={height * 0.7} />}
      <GestureDetector gesture={motion.dismissDrag}>
        <CelebrationHero
          testID="badge-detail-hero"
          hero={hero}
          title={badge.name}
          meta={!!badge.tier && <TierPill tier={badge.tier} />}
          description={badge.description}
          details={details}
          heroScale={heroScale}
          heroStyle={motion.heroStyle}
          contentStyle={motion.contentStyle}
          actionsStyle={motion.contentStyle}
          onHeroCenter={motion.placeHero}
          actions={
            <CelebrationActions
              primary={
                earned
                  ? {
                      label: t('detail.share'),
                      Icon: Share2,
                      widths: [140, 164],
                      onPress: share,
                      testID: 'badge-hero-share',
                    }
                  : undefined
              }
              close={{ label: t('detail.close'), onPress: motion.close, testID: 'badge-hero-close' }}
            />
          }
        />
      </GestureDetector>
    </View>
  );
}

const { text } = popupTokens.celebration;

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
  eyebrow: {
    fontWeight: '700',
    letterSpacing: 0.25,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: text.eyebrow,
  },
  count: { fontWeight: '700', fontVariant: ['tabular-nums'], textAlign: 'center', color: text.title },
  tiers: { marginTop: 18, marginBottom: 12 },
  compactTiers: { marginTop: 10, marginBottom: 8 },
});
