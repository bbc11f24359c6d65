import { StyleSheet, View } from 'react-native';

import { AppPressable } from './AppPressable';
import { AppText } from './AppText';
import { greys } from './greys';
import { X } from './icons';

const SLOT = 38.5;

interface Props {
  title: string;
  closeLabel: string;
  onClose: () => void;
}

/** The title row at the top of a sheet. */
export function SheetHeader({ title, closeLabel, onClose }: Props) {
  return (
    <View style={styles.row}>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={closeLabel}
        hitSlop={8}
        onPress={onClose}
        style={styles.close}
      >
        <X size={20} color={greys.ink} strokeWidth={2.25} />
      </AppPressable>
      <AppText accessibilityRole="header" numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.balance} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 70,
    paddingHorizontal: 17.5,
    backgroundColor: '#ffffff',
    borderBottomWidth: 1,
    borderBottomColor: greys.fill,
  },
  close: {
    width: SLOT,
    height: SLOT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9999,
    backgroundColor: greys.fill,
  },
  title: {
    flex: 1,
    fontSize: 15.75,
    lineHeight: 24.5,
    fontWeight: '600',
    textAlign: 'center',
    color: greys.title,
  },
  balance: { width: SLOT, height: SLOT },
});
