import { StyleSheet, View } from 'react-native';

import { PlayCircleIcon } from '@/components/design-system/icons';

export function PlayBadge() {
  return (
    <View style={styles.badge}>
      <PlayCircleIcon size={22} color="#047857" />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#D1FAE5',
  },
});
