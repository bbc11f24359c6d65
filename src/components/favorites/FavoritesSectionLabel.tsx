import { StyleSheet, View } from 'react-native';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { tints } from '@/components/design-system/tints';

interface FavoritesSectionLabelProps {
  title: string;
  count?: number;
  action?: { label: string; onPress: () => void; testID?: string };
}

export function FavoritesSectionLabel({ title, count, action }: FavoritesSectionLabelProps) {
  return (
    <View style={styles.row}>
      <AppText accessibilityRole="header" size={22} style={styles.title}>
        {title}
      </AppText>
      {count !== undefined && (
        <View style={styles.pill}>
          <AppText size="sm" style={styles.count}>
            {count}
          </AppText>
        </View>
      )}
      {action && (
        <AppPressable
          accessibilityRole="button"
          accessibilityLabel={action.label}
          hitSlop={8}
          onPress={action.onPress}
          style={styles.action}
          testID={action.testID}
        >
          <AppText size="sm" style={styles.actionLabel}>
            {action.label}
          </AppText>
        </AppPressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  title: { flexShrink: 1, fontWeight: '700', color: greys.title },
  pill: { borderRadius: 9999, paddingHorizontal: 9, paddingVertical: 2, backgroundColor: greys.fill },
  count: { fontWeight: '600', color: greys.body },
  action: { marginLeft: 'auto' },
  actionLabel: { fontWeight: '600', color: tints.deepOrange },
});
