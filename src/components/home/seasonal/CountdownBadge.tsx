import { type Href, router } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Clock } from '@/components/design-system/icons';
import { tints } from '@/components/design-system/tints';
import { badgeWording } from '@/components/giveaway/countdown';
import { GIVEAWAY_ROUTE } from '@/components/giveaway/giveawayDefaults';
import { useCountdown } from '@/components/giveaway/useCountdown';
import { useAnalytics } from '@/hooks/useAnalytics';
import { triggerSelection } from '@/lib/platform/haptics';
import type { CollectionGiveaway } from '@korvanta/api';

const MINUTE_MS = 60_000;

/** The time to a card's draw, which leads to the giveaway. Without a readable date there is no badge. */
export function CountdownBadge(giveaway: CollectionGiveaway) {
  const { drawDate = '', title, description, imageUrl, badgeText, previousWinner, startDate } = giveaway;
  const t = useTranslations('components.countdownBadge');
  const analytics = useAnalytics();
  const moment = Date.parse(drawDate);
  const left = useCountdown(moment, MINUTE_MS);
  if (Number.isNaN(moment)) return null;

  const activeText = giveaway.activeText || t('drawingIn');
  const expiredText = giveaway.expiredText || t('ended');
  const wording = badgeWording(left);

  function open() {
    triggerSelection();
    analytics.track('countdown_badge_clicked', { source: 'seasonal_products' });
    const details = {
      drawDate,
      activeText,
      expiredText,
      title,
      description,
      imageUrl,
      badgeText,
      previousWinner,
      startDate,
    };
    const params = Object.fromEntries(Object.entries(details).filter(([, text]) => text));
    router.push({ pathname: GIVEAWAY_ROUTE, params } as Href);
  }

  return (
    <Pressable
      role="button"
      aria-label={left.expired ? t('endedLabel') : t('label', { time: wording })}
      accessibilityHint={t('giveawayDetailsHint')}
      onPress={open}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <Clock size={16} color="#ffffff" />
      <AppText size="sm" style={styles.text}>
        {left.expired ? expiredText : `${activeText} ${wording}`}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    marginLeft: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: 12.25,
    paddingVertical: 7,
    borderRadius: 999,
    backgroundColor: tints.orange,
  },
  pressed: { backgroundColor: tints.strongOrange },
  text: { fontWeight: '500', color: '#fff', fontVariant: ['tabular-nums'] },
});
