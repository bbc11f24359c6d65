import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { greys } from '../greys';
import { popupTokens } from '../popup/popup-tokens';
import { PrimaryAction } from '../primary-action';
import { useSheetBackHandler } from '../sheet/useSheetBackHandler';
import { SheetFocusTrap } from '../SheetFocusTrap';
import { SheetHeader } from '../SheetHeader';
import { SheetTextInput } from '../SheetTextInput';
import { ToggleSwitch } from '../ToggleSwitch';

/** What sheets need versions of their own for: a text field and a switch that get along with the sheet's drag. */
export default function SheetControlsExample() {
  const t = useTranslations('native.designSystem');
  const close = useTranslations('common')('close');
  const sheet = useRef<BottomSheetModal>(null);
  const [open, setOpen] = useState(false);
  const [dealsOnly, setDealsOnly] = useState(false);
  useSheetBackHandler(open, () => sheet.current?.dismiss());
  const label = t('filterSheetToggleLabel');
  return (
    <>
      <PrimaryAction label={t('filterSheetOpen')} size="medium" onPress={() => sheet.current?.present()} />
      <BottomSheetModal
        ref={sheet}
        accessible={false}
        onAnimate={(_from, to) => setOpen(to >= 0)}
        backdropComponent={Backdrop}
        backgroundStyle={styles.surface}
        style={styles.sheet}
        handleIndicatorStyle={styles.handle}
      >
        <SheetFocusTrap />
        <BottomSheetView>
          <SheetHeader
            title={t('filterSheetTitle')}
            closeLabel={close}
            onClose={() => sheet.current?.dismiss()}
          />
          <View style={styles.content}>
            <SheetTextInput
              accessibilityLabel={t('catalog.searchLabel')}
              placeholder={t('catalog.searchPlaceholder')}
              style={styles.field}
            />
            <View style={styles.row}>
              <AppText size="sm" style={styles.label}>
                {label}
              </AppText>
              <ToggleSwitch
                inBottomSheet
                value={dealsOnly}
                onValueChange={setDealsOnly}
                accessibilityLabel={label}
              />
            </View>
          </View>
        </BottomSheetView>
      </BottomSheetModal>
    </>
  );
}

function Backdrop(props: BottomSheetBackdropProps) {
  return <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} />;
}

const { surface, handleIndicator, topRadius } = popupTokens.sheet;

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: topRadius, borderTopRightRadius: topRadius, overflow: 'hidden' },
  surface: { backgroundColor: surface },
  handle: { backgroundColor: handleIndicator },
  content: { gap: 16, padding: 20, paddingBottom: 40 },
  field: {
    minHeight: 48,
    paddingHorizontal: 14,
    fontSize: 16,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: greys.line,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1, color: greys.ink },
});
