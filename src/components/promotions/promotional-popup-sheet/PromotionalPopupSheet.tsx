import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import { X } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { TextLink } from '@/components/design-system/TextLink';
import { openWebPage } from '@/lib/navigation/openWebPage';
import type { PromotionalPopup } from '@korvanta/popup-logic';

import { usePopupAnswers } from './usePopupAnswers';

interface Props {
  popup: PromotionalPopup;
  /** Nothing closes the sheet. */
  isMandatory?: boolean;
  /** The shopper has turned the popup down; its main button does not count as that. */
  onDismiss: (id: string) => void;
  onClosed: () => void;
}

/** One showing of a popup. */
export function PromotionalPopupSheet({ popup, isMandatory = false, onDismiss, onClosed }: Props) {
  const t = useTranslations();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom + 16, 32);
  const [hasLostPicture, setHasLostPicture] = useState(false);
  const picture = !hasLostPicture && popup.image_url;
  const { isOpen, dismiss, pressPrimary, pressSecondary } = usePopupAnswers(popup, isMandatory, onDismiss);

  return (
    <AppBottomSheet
      visible={isOpen}
      dismissible={!isMandatory}
      enableContentPanningGesture={!isMandatory}
      {...(isMandatory && { handleComponent: null })}
      onClose={() => dismiss('backdrop')}
      onClosed={onClosed}
    >
      <BottomSheetScrollView
        testID="promotional-popup"
        contentContainerStyle={[styles.content, { paddingTop: isMandatory ? 28 : 4, paddingBottom }]}
      >
        {!!picture && (
          <CachedImage
            source={picture}
            contentFit="cover"
            style={styles.picture}
            onError={() => setHasLostPicture(true)}
          />
        )}
        {!isMandatory && (
          <View style={picture ? styles.closeOverPicture : styles.close}>
            <IconAction
              size={32}
              hitSlop={8}
              accessibilityLabel={t('common.closePopup')}
              onPress={() => dismiss('close_button')}
            >
              <X size={18} color={greys.ink} />
            </IconAction>
          </View>
        )}
        <AppText role="heading" size="xl" style={styles.title}>
          {popup.title}
        </AppText>
        {!!popup.body && <AppText style={styles.body}>{popup.body}</AppText>}
        <View style={styles.actions}>
          <PrimaryAction
            variant="orange"
            label={popup.cta_text || t('components.promotionalPopupSheet.ctaFallback')}
            onPress={pressPrimary}
          />
          {!!popup.secondary_cta_text && (
            <PrimaryAction variant="neutral" label={popup.secondary_cta_text} onPress={pressSecondary} />
          )}
        </View>
        {popup.show_affiliate_disclosure && (
          <View>
            <AppText size="xs" style={styles.body}>
              {t('components.layout.footer.legal.affiliateDisclosureShort')}
            </AppText>
            <TextLink size="xs" style={styles.body} onPress={() => openWebPage('/affiliate-disclosure')}>
              {t('components.layout.footer.legal.readFullDisclosure')}
            </TextLink>
          </View>
        )}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 12, paddingHorizontal: 20 },
  picture: { width: '100%', height: 160, borderRadius: 20, marginBottom: 4 },
  close: { alignSelf: 'flex-end', marginBottom: -8 },
  closeOverPicture: { position: 'absolute', top: 14, right: 30 },
  title: { fontWeight: '700', textAlign: 'center', color: greys.ink },
  body: { textAlign: 'center', color: greys.body },
  actions: { gap: 10, marginTop: 8 },
});
