import type { Href } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { ChevronRight, Gift } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { CountdownTimer } from '@/components/giveaway/CountdownTimer';
import { DEFAULT_GIVEAWAY_IMAGE_URL, GIVEAWAY_ROUTE } from '@/components/giveaway/giveawayDefaults';
import { GiveawayRecentWinners } from '@/components/giveaway/GiveawayRecentWinners';
import { useAnalytics } from '@/hooks/useAnalytics';
import { pushOnce } from '@/lib/navigation/moves';
import { triggerSelection } from '@/lib/platform/haptics';
import type { GiveawayConfig } from '@/stores/app-config-store';
import type { InterstitialVariant } from '@korvanta/interstitials/rules';

import { WarmPanel } from './WarmPanel';

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

interface Props {
  giveawayConfig: GiveawayConfig;
  section: string;
  variant?: InterstitialVariant;
  isFirstShown: () => boolean;
}

/** The giveaway with the time to its draw. Whether there is one to show is for the feed to say. */
export function GiveawayInterstitialCard({ giveawayConfig: config, section, variant, isFirstShown }: Props) {
  const t = useTranslations('components.interstitialCards');
  const common = useTranslations('common');
  const analytics = useAnalytics();
  const [inAWeek] = useState(() => Date.now() + WEEK_MS);
  const title = config.title || 'Weekly Giveaway';
  const image = config.imageUrl || DEFAULT_GIVEAWAY_IMAGE_URL;
  const drawDate = new Date(Date.parse(config.drawDate ?? '') || inAWeek).toISOString();

  const report = (event: string) => analytics.track(event, { title, drawDate, section });
  const reportShown = useEffectEvent(() => isFirstShown() && report('giveaway_interstitial_shown'));
  useEffect(() => void reportShown(), []);

  const target = {
    role: 'button' as const,
    'aria-label': t('giveawayAria', { title }),
    onPress() {
      if (!pushOnce(GIVEAWAY_ROUTE as Href)) return;
      triggerSelection();
      report('giveaway_interstitial_clicked');
    },
  };
  const countdown = (
    <CountdownTimer
      drawDate={drawDate}
      activeText={config.activeText || 'Drawing in'}
      expiredText={config.expiredText || 'Giveaway Ended'}
    />
  );

  if (variant === 'large') {
    return (
      <Pressable {...target} style={styles.large}>
        <View style={styles.band}>
          <View style={styles.line}>
            <AppText size="xs" style={styles.badge}>
              {config.badgeText || 'WEEKLY'}
            </AppText>
            <Gift size={14} color={tints.strongOrange} />
          </View>
          <AppText size={22} style={styles.largeTitle}>
            {title}
          </AppText>
          <AppText size="sm" numberOfLines={2} style={styles.description}>
            {config.description ||
              `Join our weekly giveaway for a chance to win this week's prize: ${config.prizeName || 'Amazing Prizes'}!`}
          </AppText>
        </View>
        <View style={styles.middle}>
          <View style={styles.ruled}>
            <CachedImage source={image} contentFit="contain" style={styles.picture} />
          </View>
        </View>
        <View style={styles.band}>
          {countdown}
          <View style={styles.bar}>
            <AppText style={styles.barText}>{t('enterGiveaway')}</AppText>
          </View>
        </View>
      </Pressable>
    );
  }
  return (
    <Pressable {...target} accessibilityHint={common('tapToViewGiveawayDetails')}>
      <WarmPanel>
        <View style={styles.line}>
          <Gift size={20} color={tints.strongOrange} />
          <AppText size="lg" style={styles.title}>
            {title}
          </AppText>
          <ChevronRight size={20} color={greys.muted} />
        </View>
        <CachedImage source={image} contentFit="cover" style={[styles.picture, styles.rounded]} />
        {countdown}
        <GiveawayRecentWinners
          variant="compact"
          recentWinners={config.recentWinners}
          previousWinner={config.previousWinner}
        />
      </WarmPanel>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  title: { flex: 1, fontWeight: '600', color: greys.ink },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  rounded: { borderRadius: 10, overflow: 'hidden', backgroundColor: greys.fill },
  large: { flex: 1, borderRadius: 24, overflow: 'hidden', backgroundColor: '#fff' },
  band: { gap: 8, padding: 20 },
  badge: { fontWeight: '700', color: tints.deepOrange },
  largeTitle: { fontWeight: '700', color: greys.ink },
  description: { color: greys.muted },
  middle: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  ruled: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: greys.fill },
  bar: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: greys.ink,
  },
  barText: { fontWeight: '600', color: '#fff' },
});
