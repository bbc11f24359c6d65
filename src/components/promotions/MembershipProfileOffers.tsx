import type { User } from '@supabase/supabase-js';
import { useIsFocused } from 'expo-router/react-navigation';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Info } from '@/components/design-system/icons';
import { useAuth } from '@/hooks/useAuth';
import { openWebPage } from '@/lib/navigation/openWebPage';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { sentences } from '@korvanta/utils/sentences';

import { MembershipOfferBanner } from './membership-offers/MembershipOfferBanner';
import type { MembershipOffer } from './membership-offers/offerRules';
import { useMembershipOffers } from './membership-offers/useMembershipOffers';
import { ProfilePromoCarousel, type ProfilePromoItem } from './ProfilePromoCarousel';

/** The profile tab's own cards, followed by the memberships that this shopper may want. */
export function MembershipProfileOffers({ items = [] }: { items?: ProfilePromoItem[] }) {
  const { user, loading } = useAuth();
  const isFocused = useIsFocused();
  if (loading || !user || !isFocused) return <ProfilePromoCarousel items={items} />;
  return <AccountMembershipOffers key={user.id} user={user} items={items} />;
}

function AccountMembershipOffers({ user, items }: { user: User; items: ProfilePromoItem[] }) {
  const t = useTranslations('components.membershipOffers');
  const legal = useTranslations('components.layout.footer.legal');
  const sayItFailed = () => showSystemAlert(t('openErrorTitle'), t('openErrorBody'));
  const { offers, openingId, openOffer, dismiss } = useMembershipOffers(user, sayItFailed);

  const explain = (offer: MembershipOffer) =>
    showSystemAlert(t('advertisement'), legal('affiliateDisclosureShort'), [
      {
        text: t('details'),
        onPress: () => openWebPage('/affiliate-disclosure', sayItFailed),
      },
      { text: t('dismiss'), onPress: () => dismiss(offer) },
      { text: t('close'), style: 'cancel' },
    ]);

  const offerItems = offers.map((offer): ProfilePromoItem => {
    const membership = offer.membership_offer;
    const title = offer.title || t(`${membership}.title`);
    const action = offer.cta_text || t(`${membership}.action`);
    return {
      id: `membership:${offer.id}`,
      contentKey: `${membership}:${offer.image_url || 'built-in'}`,
      testID: `membership-offer-open-${membership}`,
      accessibilityLabel: sentences(t('advertisement'), title, action),
      disabled: openingId !== null,
      onPress: () => void openOffer(offer),
      renderContent: (frame) => (
        <MembershipOfferBanner
          {...frame}
          membership={membership}
          title={title}
          action={action}
          imageUrl={offer.image_url}
          loading={openingId === offer.id}
        />
      ),
      footer: (
        <AppPressable
          role="button"
          accessibilityLabel={`${t('disclosure')} ${t('details')}`}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => explain(offer)}
          style={styles.disclosure}
          testID={`membership-offer-info-${membership}`}
        >
          <Info size={13} color={greys.body} />
          <AppText size={11} style={styles.note}>
            {t('disclosure')}
          </AppText>
          <AppText size={11} style={styles.details}>
            {t('details')}
          </AppText>
        </AppPressable>
      ),
    };
  });

  return <ProfilePromoCarousel items={[...items, ...offerItems]} />;
}

const styles = StyleSheet.create({
  disclosure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, minHeight: 32 },
  note: { flexShrink: 1, color: greys.body },
  details: { color: greys.body, textDecorationLine: 'underline' },
});
