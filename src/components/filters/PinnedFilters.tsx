import { type PropsWithChildren, useContext, useLayoutEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SharedRowOffsetContext } from '@/components/design-system/filters/sharedRowOffset';

interface PinnedFiltersProps extends PropsWithChildren {
  isPinned: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The copy of a list's filter row that lies over the list while the row is pinned. After that it is only hidden: a sheet
 * that was opened from it stays open when the list returns to its top.
 */
export function PinnedFilters({ isPinned, style, testID, children }: PinnedFiltersProps) {
  const pillOffset = useContext(SharedRowOffsetContext);
  const [wasPinned, setWasPinned] = useState(isPinned);
  if (isPinned && !wasPinned) setWasPinned(true);
  useLayoutEffect(() => pillOffset?.align(), [pillOffset, isPinned]);

  if (!wasPinned) return null;
  return (
    <View aria-hidden={!isPinned} style={[styles.place, style, !isPinned && styles.hidden]} testID={testID}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 20, pointerEvents: 'box-none' },
  // A browser goes by the visibility, a phone by the rest. Without a layout, the pills would lose their offset.
  hidden: { opacity: 0, pointerEvents: 'none', visibility: 'hidden' } as ViewStyle,
});
