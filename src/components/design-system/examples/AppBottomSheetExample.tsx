import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { PrimaryAction } from '../primary-action';
import { AppBottomSheet } from '../sheet/AppBottomSheet';
import { SheetHeader } from '../SheetHeader';

/** A sheet within a screen, and a second one over it that can only be left by its button. */
export default function AppBottomSheetExample() {
  const t = useTranslations('common');
  const insets = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const content = [styles.content, { paddingBottom: Math.max(insets.bottom, 20) }];
  return (
    <>
      <PrimaryAction label="Open the sheet" onPress={() => setIsOpen(true)} />
      <AppBottomSheet visible={isOpen} onClose={() => setIsOpen(false)}>
        <BottomSheetView>
          <SheetHeader title="Price alert" closeLabel={t('close')} onClose={() => setIsOpen(false)} />
          <View style={content}>
            <AppText>Drag it down, press beside it or use the back key.</AppText>
            <PrimaryAction label="Open another" onPress={() => setIsAsking(true)} />
          </View>
        </BottomSheetView>
      </AppBottomSheet>
      <AppBottomSheet visible={isAsking} dismissible={false} onClose={() => setIsAsking(false)}>
        <BottomSheetView style={content}>
          <AppText accessibilityRole="header" size="xl">
            This one waits for an answer
          </AppText>
          <PrimaryAction label="Done" onPress={() => setIsAsking(false)} />
        </BottomSheetView>
      </AppBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 20 } });
