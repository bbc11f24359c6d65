import type { ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { AppText } from './AppText';
import { Control } from './Control';
import { greys } from './greys';
import { pillTokens } from './surfaceTokens';

export type CategoryPillProps = {
  label: string;
  icon?: ReactNode;
  /** Only for a pill that stays chosen, not for one that leads elsewhere. */
  selected?: boolean;
  bordered?: boolean;
  accessibilityHint?: string;
  onPress?: (event: GestureResponderEvent) => void;
  testID?: string;
};

/** A chip that picks a category. */
export function CategoryPill({ label, icon, selected, bordered = true, ...props }: CategoryPillProps) {
  return (
    <Control
      {...props}
      accessibilityState={{ selected }}
      accessibilityLabel={label}
      tone={selected ? 'selected' : 'light'}
      bordered={bordered}
      borderRadius={pillTokens.radius}
      hitSlop={4}
      style={styles.pill}
      contentStyle={styles.content}
    >
      {icon ? <View style={styles.icon}>{icon}</View> : null}
      <AppText size="xs" numberOfLines={1} style={[styles.label, selected && styles.selectedLabel]}>
        {label}
      </AppText>
    </Control>
  );
}

const styles = StyleSheet.create({
  pill: { height: pillTokens.height },
  content: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: pillTokens.paddingX,
    gap: pillTokens.iconGap,
  },
  icon: { pointerEvents: 'none' },
  label: { flexShrink: 1, fontWeight: '500', color: greys.label },
  selectedLabel: { color: '#171717' },
});
