import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Plain text. */
  content: string;
}

const SNAP_POINTS = ['85%'];

export function GiveawayTermsBottomSheet({ visible, onClose, content }: Props) {
  const t = useTranslations('components.giveawayTermsBottomSheet');
  const paddingBottom = Math.max(useSafeAreaInsets().bottom + 16, 32);
  return (
    <AppBottomSheet visible={visible} onClose={onClose} snapPoints={SNAP_POINTS}>
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        <AppText accessibilityRole="header" size="xl" style={styles.title}>
          {t('title')}
        </AppText>
        <View style={styles.divider} />
        <AppText size={15} style={styles.terms}>
          {content}
        </AppText>
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, paddingHorizontal: 24 },
  title: { color: greys.ink },
  divider: { height: 1, backgroundColor: greys.line },
  terms: { lineHeight: 23, color: greys.label },
});
