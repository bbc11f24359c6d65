import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import {
  RouteBottomSheet,
  type RouteBottomSheetRef,
} from '@/components/design-system/sheet/RouteBottomSheet';
import { SheetHeader } from '@/components/design-system/SheetHeader';

import { NotificationPreferencesContent } from './notifications/NotificationPreferencesContent';

const SNAP_POINTS = ['88%'];

/** Which deal alerts and which news the shopper wants. Every change is saved at once. */
export function NotificationPreferencesScreen() {
  const t = useTranslations('components.profile.notificationPreferences');
  const insets = useSafeAreaInsets();
  const sheet = useRef<RouteBottomSheetRef>(null);
  return (
    <RouteBottomSheet ref={sheet} snapPoints={SNAP_POINTS}>
      <SheetHeader title={t('title')} closeLabel={t('close')} onClose={() => sheet.current?.dismiss()} />
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.column, { paddingBottom: insets.bottom + 24 }]}
      >
        <NotificationPreferencesContent />
      </BottomSheetScrollView>
    </RouteBottomSheet>
  );
}

const styles = StyleSheet.create({
  column: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 20,
  },
});
