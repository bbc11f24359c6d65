/*
 * Draws the two parts of a draft that its author does not type: the byline and the card of the
 * linked product. The byline reads the signed-in user and the profile store by itself, while the
 * card gets its deal and the handler for removal from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale, useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { X } from '@/components/design-system/icons';
import { UserAvatar } from '@/components/profile/UserAvatar';
import { useAuth } from '@/hooks/useAuth';
import { useUserProfileStore } from '@/stores/user-profile-store';
import { formatPrice } from '@korvanta/utils/currency';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { attachment, PictureTile } from '../card/attachmentParts';
import { COMMUNITY_MUTED } from '../palette';

export function DraftAuthor() {
  const t = useTranslations('components.pages.community.composer');
  const { user } = useAuth();
  const avatarUrl = useUserProfileStore((state) => state.profile?.avatar_url);
  // Joined by || and not ??, so an empty name falls through as well: with an empty full_name, no
  // name and an email that begins with ana@, the result is 'ana'. A name of only spaces does stop
  // the chain, and is caught by the trim below, which falls back to 'authorYou'.
  const name = String(
    user?.user_metadata.full_name || user?.user_metadata.name || user?.email?.split('@')[0] || '',
  );
  return (
    <View style={attachment.row}>
      <UserAvatar avatarUrl={avatarUrl} name={name.trim() || t('authorYou')} size={28} />
      <AppText size={13} style={attachment.note}>
        {t('justNow')}
      </AppText>
    </View>
  );
}

export function DraftProduct({ deal, onRemove }: { deal: ProductDeal; onRemove: () => void }) {
  const t = useTranslations('components.pages.community.composer');
  const locale = useLocale();
  // A missing, zero or negative price counts as no price. The filter below then drops it together
  // with its separator, so the line reads 'Shop' and not ' · Shop'.
  const price =
    deal.new_price && deal.new_price > 0 ? formatPrice(deal.new_price, deal.currency, locale) : null;
  return (
    <View testID="community-composer-preview" style={[attachment.frame, attachment.row]}>
      <PictureTile source={deal.image} size={56} />
      <View style={attachment.copy}>
        <AppText size="sm" numberOfLines={2} style={attachment.title}>
          {deal.summarized_title || deal.title}
        </AppText>
        <AppText size={13} numberOfLines={1} style={attachment.note}>
          {[price, deal.merchant_name].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('removeAttachment')}
        testID="community-composer-remove-attachment"
        hitSlop={8}
        onPress={onRemove}
        style={styles.remove}
      >
        <X size={16} color={COMMUNITY_MUTED} />
      </AppPressable>
    </View>
  );
}

const styles = StyleSheet.create({ remove: { padding: 6 } });
