import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * For what phones' screen readers shall pass over, with all that is in it. iOS reads one of the two properties, Android
 * the other.
 */
export const UNREAD_PROPS: {
  accessibilityElementsHidden?: true;
  importantForAccessibility?: 'no-hide-descendants';
} = { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' };

type Props = PropsWithChildren<{ covered: boolean; style?: StyleProp<ViewStyle> }>;

/** Fills its place with what phones' screen readers pass over while something lies over it. */
export function ReadUnless({ covered, style = styles.page, children }: Props) {
  return (
    // Left to itself, Android would build the whole page anew for a view that comes and goes with the hiding.
    <View collapsable={false} {...(covered && UNREAD_PROPS)} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
