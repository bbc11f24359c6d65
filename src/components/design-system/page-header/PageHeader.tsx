import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderBar, type HeaderBarProps } from './HeaderBar';

interface PageHeaderProps extends HeaderBarProps {
  /** Adds space below the header. */
  marginBottom?: boolean;
  /** Leaves out the white ground. */
  transparent?: boolean;
}

/** The top bar of a tab's screen. Lists of buttons keep their identity, or the header is drawn anew each time. */
export const PageHeader = memo(function PageHeader({
  marginBottom = false,
  transparent = false,
  ...bar
}: PageHeaderProps) {
  const ground = !transparent && styles.white;
  return (
    <View style={[ground, marginBottom && styles.spaced]}>
      <View style={[styles.row, ground]}>
        <HeaderBar {...bar} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: '#FFFFFF' },
  spaced: { marginBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14, paddingVertical: 7 },
});
