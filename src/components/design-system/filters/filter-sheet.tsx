/*
 * Lays out a page of filters in a modal: a header, sections that scroll, and a footer with a clear
 * and an apply button. The sheet holds no state; its visibility comes in as a property and each
 * press goes out through a callback. The other components are building blocks for its children:
 * titled sections, wrapping pills and a card of switches. Those switches are controlled too, so a
 * change shows only once the host passes the new value back.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AppModal } from '../AppModal';
import { AppPressable } from '../AppPressable';
import { AppText } from '../AppText';
import { filterColors } from '../filter-tokens';
import { greys } from '../greys';
import { SafeAreaView } from '../layout/SafeAreaView';
import { PrimaryAction } from '../primary-action';
import { SheetHeader } from '../SheetHeader';
import { ToggleSwitch } from '../ToggleSwitch';

interface FilterSheetProps extends PropsWithChildren {
  visible: boolean;
  title: string;
  closeLabel: string;
  clearLabel: string;
  applyLabel: string;
  /**
   * Only reports the press; the sheet stays open unless the host hides it.
   */
  onClear: () => void;
  /**
   * Does not close the sheet either: the host applies its working copy and sets `visible` to
   * false.
   */
  onApply: () => void;
  /**
   * Called from the header and from the modal's own request to close, such as Android's back
   * button. Both must lead to `visible` turning false.
   */
  onClose: () => void;
  /**
   * Also the stem for the buttons' ids: `filters` gives `filters-clear` and `filters-apply`.
   */
  testID?: string;
}

/** A whole page of filters. It applies nothing: its host keeps a working copy until `onApply`. */
export function FilterSheet({
  visible,
  title,
  closeLabel,
  clearLabel,
  applyLabel,
  onClear,
  onApply,
  onClose,
  children,
  testID,
}: FilterSheetProps) {
  // The footer sits outside the ScrollView, so both buttons stay in reach however long the
  // sections are.
  return (
    <AppModal
      visible={visible}
      transparent={false}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={onClose}
    >
      <SafeAreaView edges={['top', 'bottom']} style={styles.page} testID={testID}>
        <SheetHeader title={title} closeLabel={closeLabel} onClose={onClose} />
        <ScrollView contentContainerStyle={styles.sections}>{children}</ScrollView>
        <View style={styles.footer}>
          <AppPressable
            accessibilityRole="button"
            onPress={onClear}
            style={styles.clear}
            testID={testID && `${testID}-clear`}
          >
            <AppText style={[styles.strong, styles.underlined]}>{clearLabel}</AppText>
          </AppPressable>
          <View style={styles.filling}>
            <PrimaryAction
              variant="orange"
              label={applyLabel}
              onPress={onApply}
              testID={testID && `${testID}-apply`}
            />
          </View>
        </View>
      </SafeAreaView>
    </AppModal>
  );
}

/**
 * The title has the header role, so screen reader users can jump from section to section.
 */
export function FilterSheetSection({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" style={styles.strong}>
        {title}
      </AppText>
      {children}
    </View>
  );
}

/**
 * Unlike a `FilterRow`, these pills wrap onto further lines instead of scrolling.
 */
export function FilterSheetPills({ children }: PropsWithChildren) {
  return <View style={styles.pills}>{children}</View>;
}

interface FilterSheetToggle {
  /**
   * Serves as the React key, so it must be unique within one list of toggles.
   */
  key: string;
  label: string;
  /**
   * Shown under the label and also read out for the switch. An empty one draws no text.
   */
  hint?: string;
  value: boolean;
  /**
   * Receives the value that the switch should take, not the present one.
   */
  onChange: (value: boolean) => void;
}

/**
 * A line is drawn above each toggle but the first, so three toggles have two lines. The switch
 * gets the label again for accessibility, since the text beside it is a separate element.
 */
export function FilterSheetToggles({ items }: { items: readonly FilterSheetToggle[] }) {
  return (
    <View style={styles.toggles}>
      {items.map(({ key, label, hint, value, onChange }, index) => (
        <View key={key} style={[styles.toggle, index > 0 && styles.divided]}>
          <View style={styles.filling}>
            <AppText size="sm" style={styles.strong}>
              {label}
            </AppText>
            {!!hint && (
              <AppText size="xs" style={styles.hint}>
                {hint}
              </AppText>
            )}
          </View>
          <ToggleSwitch
            value={value}
            onValueChange={onChange}
            accessibilityLabel={label}
            accessibilityHint={hint}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * `filling` takes the width left over, both for the apply button beside the clear button and for
 * the texts beside a switch. The minimum height of `clear` gives a short text link enough area to
 * tap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FBFAF8' },
  sections: { padding: 20, gap: 28 },
  section: { gap: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: filterColors.idleBorder,
  },
  clear: { minHeight: 44, justifyContent: 'center' },
  filling: { flex: 1 },
  strong: { fontWeight: '700', color: filterColors.strongText },
  underlined: { textDecorationLine: 'underline' },
  hint: { marginTop: 2, color: greys.muted },
  toggles: {
    borderRadius: 20,
    borderWidth: 1,
    borderBottomWidth: 4,
    borderColor: filterColors.idleBorder,
    backgroundColor: filterColors.idleFace,
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: filterColors.idleLip },
});
