import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { X } from '@/components/design-system/icons';
import { AppBottomSheet } from '@/components/design-system/sheet/AppBottomSheet';

export interface SettingsSheetHandle {
  present(): void;
  close(): void;
}

interface Props {
  ref?: Ref<SettingsSheetHandle>;
  title: string;
  children: ReactNode;
}

/** The settings of a tool, as high as they need. */
export function SettingsSheet({ ref, title, children }: Props) {
  const insets = useSafeAreaInsets();
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  useImperativeHandle(ref, () => ({ present: () => setVisible(true), close: () => setVisible(false) }), []);

  return (
    <AppBottomSheet visible={visible} onClose={close}>
      <BottomSheetScrollView contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 20 }]}>
        <View style={styles.header}>
          <AppText size="lg" accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
          <AppPressable
            accessibilityRole="button"
            accessibilityLabel="Close settings"
            hitSlop={8}
            onPress={close}
            style={styles.close}
          >
            <X size={16} color={greys.label} />
          </AppPressable>
        </View>
        {children}
      </BottomSheetScrollView>
    </AppBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 4, paddingBottom: 12 },
  title: { flex: 1, fontWeight: '600', color: greys.title },
  close: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: greys.fill,
  },
});
