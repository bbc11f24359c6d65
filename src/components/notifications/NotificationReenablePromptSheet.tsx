import { BottomSheetView } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { BellIcon } from '@/components/design-system/icons';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';
import { KR_ORANGE_GRADIENT } from '@korvanta/constants';

interface NotificationReenablePromptSheetProps {
  visible: boolean;
  onAccept: () => void;
  /** "Not now", the backdrop or the back key. */
  onCancel: () => void;
  /** The sheet is gone. */
  onDismiss?: () => void;
}

/** Asks a shopper to turn notifications back on. It only tells which way they chose. */
export function NotificationReenablePromptSheet({
  visible,
  onAccept,
  onCancel,
  onDismiss,
}: NotificationReenablePromptSheetProps) {
  const t = useTranslations('components.notificationPermissionPrompt');
  const insets = useSafeAreaInsets();
  const side = Math.min(useWindowDimensions().width - 96, 64);

  return (
    <AppBottomSheet visible={visible} onClose={onCancel} onClosed={onDismiss}>
      <BottomSheetView style={[styles.content, { paddingBottom: insets.bottom + 24 }]}>
        <View style={[styles.tile, { width: side, height: side }]}>
          <BellIcon size={30} color={KR_ORANGE_GRADIENT[0]} />
        </View>
        <AppText size="xl" accessibilityRole="header" style={styles.title}>
          {t('title')}
        </AppText>
        <AppText style={styles.body}>{t('body')}</AppText>
        <PrimaryAction label={t('primaryCta')} onPress={onAccept} />
        <Pressable
          accessibilityRole="button"
          onPress={onCancel}
          style={({ pressed }) => [styles.later, pressed && styles.pressed]}
        >
          <AppText style={styles.laterLabel}>{t('secondaryCta')}</AppText>
        </Pressable>
      </BottomSheetView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 12, gap: 12 },
  tile: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#FFF1EA',
  },
  title: { textAlign: 'center', color: greys.ink, lineHeight: 27 },
  body: { textAlign: 'center', color: greys.body, lineHeight: 23, marginBottom: 8 },
  later: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: greys.fill,
  },
  pressed: { backgroundColor: greys.line },
  laterLabel: { fontWeight: '600', color: greys.label },
});
