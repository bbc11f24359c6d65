/*
 * Opens a bottom sheet with a header, a text field and a switch. The button and the sheet are
 * siblings, joined by the open state: the button sets it, and both the header's close button and
 * the sheet's own closing clear it.
 */
import { BottomSheetView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { greys } from '../greys';
import { PrimaryAction } from '../primary-action';
import { AppBottomSheet } from '../sheet/AppBottomSheet';
import { SheetHeader } from '../SheetHeader';
import { SheetTextInput } from '../SheetTextInput';
import { ToggleSwitch } from '../ToggleSwitch';

/** What sheets need versions of their own for: a text field and a switch that get along with the sheet's drag. */
export default function SheetControlsExample() {
  const t = useTranslations('native.designSystem');
  const close = useTranslations('common')('close');
  // Both states live outside the sheet, so the switch keeps its position when the sheet is closed
  // and opened again. The text field is not controlled: what is typed is not stored here.
  const [open, setOpen] = useState(false);
  const [dealsOnly, setDealsOnly] = useState(false);
  // Used twice, as the text beside the switch and as the switch's accessibility label, so that
  // what is seen and what is read out agree.
  const label = t('filterSheetToggleLabel');
  return (
    <>
      <PrimaryAction label={t('filterSheetOpen')} size="medium" onPress={() => setOpen(true)} />
      <AppBottomSheet visible={open} onClose={() => setOpen(false)}>
        <BottomSheetView>
          <SheetHeader title={t('filterSheetTitle')} closeLabel={close} onClose={() => setOpen(false)} />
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
      </AppBottomSheet>
    </>
  );
}

/**
 * The label takes the free width, which pushes the switch to the end of the row and lets a long
 * label wrap.
 */
const styles = StyleSheet.create({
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
