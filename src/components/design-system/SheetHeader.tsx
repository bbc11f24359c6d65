import { Pressable, StyleSheet, View } from 'react-native';

import { AppText } from './AppText';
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
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={closeLabel}
        hitSlop={8}
        onPress={onClose}
        style={styles.close}
      >
        <X size={20} color="#111827" strokeWidth={2.25} />
      </Pressable>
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
    borderBottomColor: '#f3f4f6',
  },
  close: {
    width: SLOT,
    height: SLOT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9999,
    backgroundColor: '#f3f4f6',
  },
  title: {
    flex: 1,
    fontSize: 15.75,
    lineHeight: 24.5,
    fontWeight: '600',
    textAlign: 'center',
    color: '#030712',
  },
  balance: { width: SLOT, height: SLOT },
});
