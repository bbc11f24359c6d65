import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';
import { useAnalytics } from '@/hooks/useAnalytics';
import { resolveExploreFeedHref } from '@/lib/interstitials/sponsoredBooking';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { pushOnce } from '@/lib/navigation/moves';
import { platformName } from '@/lib/platform/device';
import { openUrl } from '@/lib/platform/openUrl';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { openOutside } from '@/lib/platform/webBrowser';
import { CA_WEB_URL } from '@korvanta/constants/serviceAddresses';
import {
  type ExploreFeedBooking,
  exploreFeedEventProperties,
  exploreFeedHref,
  isLiveExploreFeedCard,
} from '@korvanta/interstitials/exploreFeed';
import { sentences } from '@korvanta/utils/sentences';

interface ViewProps {
  card: Pick<ExploreFeedBooking, 'brand' | 'headline' | 'offer' | 'image_url'>;
  onPress: () => void;
}

export function SponsoredExploreCardView({ card, onPress }: ViewProps) {
  const t = useTranslations('exploreFeed');
  const label = sentences(t('sponsored'), card.brand, card.headline, t('shopOffer'));
  return (
    <Pressable role="link" aria-label={label} onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        <AppText size="xs" style={styles.quiet}>{`${t('sponsored')} · ${card.brand}`}</AppText>
        <AppText size="2xl" style={styles.headline}>
          {card.headline}
        </AppText>
        <AppText size="sm" style={styles.quiet}>
          {card.offer}
        </AppText>
        <AppText size="sm" style={styles.action}>{`${t('shopOffer')} ↗`}</AppText>
      </View>
      {!!card.image_url && (
        <View aria-hidden style={styles.picture}>
          <CachedImage
            source={card.image_url}
            contentFit="contain"
            cachePolicy="memory-disk"
            style={StyleSheet.absoluteFill}
          />
        </View>
      )}
    </Pressable>
  );
}

/** A booking at its place in the feed. A link that comes after the card has gone or changed opens nothing. */
export function SponsoredExploreCard({ card, position }: { card: ExploreFeedBooking; position: number }) {
  const t = useTranslations('exploreFeed');
  const analytics = useAnalytics();
  const activity = useRef({ isActive: true, isBusy: false });
  const { id, market, destination_kind: kind, destination_value: value } = card;
  useEffect(() => {
    const mine = { isActive: true, isBusy: false };
    activity.current = mine;
    return () => {
      mine.isActive = false;
    };
  }, [id, market, kind, value]);

  function open() {
    const mine = activity.current;
    if (mine.isBusy || !isLiveExploreFeedCard(card)) return;
    const report = () =>
      analytics.track('explore_feed_card_clicked', exploreFeedEventProperties(card, position, 'native'));
    if (kind === 'collection') {
      if (pushOnce({ pathname: '/collection', params: { slug: value, from: 'explore-feed' } })) report();
      return;
    }
    report();
    if (kind === 'brand') {
      openOutside((market === 'CA' ? CA_WEB_URL : WEB_ORIGIN) + exploreFeedHref(card)).catch(() => {});
      return;
    }
    mine.isBusy = true;
    void resolveExploreFeedHref(card, platformName)
      .then((link) => (mine.isActive && isLiveExploreFeedCard(card) ? openUrl(link) : undefined))
      .catch(() => mine.isActive && showSystemAlert(t('errors.linkUnavailable')))
      .finally(() => {
        mine.isBusy = false;
      });
  }

  return <SponsoredExploreCardView card={card} onPress={open} />;
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    borderRadius: 14,
    backgroundColor: tints.faintOrange,
  },
  texts: { flex: 1, gap: 6 },
  quiet: { color: greys.body },
  headline: { fontWeight: '700', color: greys.ink },
  action: { marginTop: 4, fontWeight: '700', color: tints.deepOrange },
  picture: { width: '30%', aspectRatio: 1 },
});
