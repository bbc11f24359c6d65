import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import {
  MembershipOfferCard,
  type MembershipOfferCardProps,
} from '@/components/promotions/MembershipOfferCard';
import { useMembershipDelivery, useMembershipPlacement } from '@/hooks/useMembershipPlacement';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { capturePostHogEvent, getPostHogDistinctId } from '@/lib/analytics/postHogRegistry';
import { openWebPage } from '@/lib/navigation/openWebPage';
import { openUrl } from '@/lib/platform/openUrl';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';
import { useMembershipPlacementStore } from '@/stores/membership-placement-store';
import {
  membershipOfferKey,
  type MembershipPlacementName,
  type MembershipPlacementOffer,
  selectMembershipPlacement,
} from '@korvanta/interstitials/membership';

type Props = { placement: MembershipPlacementName } & Pick<MembershipOfferCardProps, 'variant' | 'width'>;

/** The offer that the signed-in shopper has for a place, if any. A large one fills its slide. */
export function MembershipPlacementCard(props: Props) {
  const { accountId } = useMembershipDelivery();
  const offer = useMembershipPlacement(props.placement)?.offer;
  if (!offer || !accountId) return null;
  return (
    <PlacedOffer
      key={membershipOfferKey(accountId, offer.id)}
      {...props}
      offer={offer}
      accountId={accountId}
    />
  );
}

function PlacedOffer({
  placement,
  offer,
  accountId,
  variant,
  width,
}: Props & { offer: MembershipPlacementOffer; accountId: string }) {
  const t = useTranslations('components.membershipOffers');
  const footer = useTranslations('components.layout.footer');
  const { isBusy, run } = useOneAtATime();
  const [slideHeight, setSlideHeight] = useState<number>();
  const isDrawn = useRef(true);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);

  function report(event: string) {
    if (getPostHogDistinctId() !== accountId) return;
    capturePostHogEvent(event, { campaign_id: offer.id, membership_offer: offer.membership, placement });
  }
  const sayItFailed = () => showSystemAlert(t('openErrorTitle'), t('openErrorBody'));

  /** The account or its offer may have changed since the card was drawn. */
  async function openIfStillOffered() {
    const { data, error } = await supabase.auth.getSession();
    if (error) throw error;
    const { delivery, dismissed } = useMembershipPlacementStore.getState();
    const current = selectMembershipPlacement(delivery, accountId, placement, dismissed)?.offer;
    if (!isDrawn.current || data.session?.user.id !== accountId) return;
    if (current?.id !== offer.id || current.url !== offer.url) return;
    report('membership_offer_clicked');
    await openUrl(offer.url);
  }

  const open = () => run(openIfStillOffered, () => isDrawn.current && sayItFailed());

  const explain = () =>
    showSystemAlert(t('advertisement'), footer('legal.affiliateDisclosureShort'), [
      {
        text: t('details'),
        onPress: () => openWebPage('/affiliate-disclosure', sayItFailed),
      },
      { text: t('close'), style: 'cancel' },
    ]);

  function dismiss() {
    report('membership_offer_dismissed');
    useMembershipPlacementStore.getState().dismiss(accountId, offer.id);
  }

  const card = { offer, variant, width, loading: isBusy, onPress: () => void open(), onInfo: explain };
  if (placement === 'seasonal') return <MembershipOfferCard {...card} />;
  return (
    <View
      style={[styles.box, variant === 'large' && styles.slide]}
      onLayout={({ nativeEvent }) => setSlideHeight(nativeEvent.layout.height - 16)}
    >
      <MembershipOfferCard {...card} height={slideHeight} onDismiss={dismiss} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { paddingHorizontal: 16, paddingVertical: 8 }, slide: { flex: 1 } });
