import { StyleSheet, Text, View } from 'react-native';

import { tints } from '@/components/design-system/tints';
import { getAppFontFaceStyle } from '@/components/design-system/typography';
import { useTopDealsUnreadStore } from '@/stores/top-deals-unread-store';

/** The number of top deals that the shopper has not seen, over the corner of the tab's icon. */
export function TopDealsUnreadBadge() {
  const count = useTopDealsUnreadStore((state) => state.count);
  if (count <= 0) return null;
  return (
    <View style={styles.badge}>
      <Text allowFontScaling={false} style={styles.count}>
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -8,
    right: -13,
    minWidth: 19,
    height: 15,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: tints.brightRed,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { ...getAppFontFaceStyle('bold'), fontSize: 9, lineHeight: 11, color: '#FFFFFF' },
});
