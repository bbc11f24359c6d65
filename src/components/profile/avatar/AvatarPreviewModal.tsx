import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { CachedImage } from '@/components/design-system/CachedImage';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';

const SIZE = 160;

interface AvatarPreviewModalProps {
  visible: boolean;
  imageUri: string | null;
  isUploading: boolean;
  onSave: () => void;
  onClose: () => void;
}

/** The photo as it would look, before it is saved. There is no way out while it is on its way. */
export function AvatarPreviewModal({
  visible,
  imageUri,
  isUploading,
  onSave,
  onClose,
}: AvatarPreviewModalProps) {
  const t = useTranslations('components.account.avatarForm');
  const insets = useSafeAreaInsets();
  // The photo stays while the sheet goes down.
  const [shownUri, setShownUri] = useState(imageUri);
  if (imageUri && imageUri !== shownUri) setShownUri(imageUri);

  return (
    <AppBottomSheet visible={visible} onClose={onClose} dismissible={!isUploading}>
      <BottomSheetView>
        <View style={[styles.content, { paddingBottom: insets.bottom + 16 }]}>
          <AppText size="xl" accessibilityRole="header" style={styles.title}>
            {t('preview.title')}
          </AppText>
          <CachedImage source={shownUri} style={styles.photo} contentFit="cover" cachePolicy="none" />
          <PrimaryAction
            size="medium"
            variant="orange"
            label={t('actions.save')}
            loadingLabel={t('uploading')}
            loading={isUploading}
            onPress={onSave}
          />
          <PrimaryAction
            size="medium"
            variant="neutral"
            label={t('actions.cancel')}
            disabled={isUploading}
            onPress={onClose}
          />
        </View>
      </BottomSheetView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingTop: 8,
  },
  title: { color: greys.title, textAlign: 'center' },
  photo: {
    width: SIZE,
    height: SIZE,
    alignSelf: 'center',
    marginVertical: 12,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
  },
});
