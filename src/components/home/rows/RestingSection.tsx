import { type PropsWithChildren } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { Box } from '@/components/design-system/Box';
import { useHasLasted } from '@/hooks/useHasLasted';

/**
 * A browser notes a section's height only when it paints. Put to rest at once, a section could return to an older
 * height and move the filter bar, which would wake it again, and so on until the screen fails.
 */
const AWAKE_MS = 300;

/**
 * A section stays mounted while the feed scrolls on. Once it is passed, a browser keeps its height and skips drawing
 * its content.
 */
export function RestingSection({ isPassed, children }: PropsWithChildren<{ isPassed: boolean }>) {
  const isResting = useHasLasted(isPassed, AWAKE_MS);

  return <Box style={[styles.section, isResting && styles.resting]}>{children}</Box>;
}

const styles = StyleSheet.create({
  section: { containIntrinsicHeight: 'auto 0px' } as ViewStyle,
  resting: { contentVisibility: 'auto' } as ViewStyle,
});
