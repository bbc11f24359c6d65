import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { PropsWithChildren, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  RouteBottomSheet,
  type RouteBottomSheetRef,
} from '@/components/design-system/sheet/RouteBottomSheet';
import { SheetHeader } from '@/components/design-system/SheetHeader';

interface FormSheetProps extends PropsWithChildren {
  ref: RefObject<RouteBottomSheetRef | null>;
  title: string;
  closeLabel: string;
}

/** A route that is one of the account's forms, in a sheet as high as the form. */
export function FormSheet({ ref, title, closeLabel, children }: FormSheetProps) {
  const insets = useSafeAreaInsets();
  return (
    <RouteBottomSheet ref={ref}>
      <BottomSheetScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 16) }}
      >
        <SheetHeader title={title} closeLabel={closeLabel} onClose={() => ref.current?.dismiss()} />
        <View style={styles.form}>{children}</View>
      </BottomSheetScrollView>
    </RouteBottomSheet>
  );
}

const styles = StyleSheet.create({
  form: {
    width: '100%',
    maxWidth: 800,
    alignSelf: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
});
