import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { Box } from '@/components/design-system/Box';

/**
 * A browser notes a section's height only when it paints. Put to rest at once, a section could return to an older
 * height and move the filter bar, which would wake it again, and so on until the screen fails.
 */
const AWAKE_MS = 300;

/** Sections stay while the feed scrolls on. Once one is passed, a browser keeps its height and skips its content. */
export function RestingSection({ isPassed, children }: PropsWithChildren<{ isPassed: boolean }>) {
  const [isResting, setIsResting] = useState(false);
  if (isResting && !isPassed) setIsResting(false);

  useEffect(() => {
    if (!isPassed) return;
    const timer = setTimeout(() => setIsResting(true), AWAKE_MS);
    return () => clearTimeout(timer);
  }, [isPassed]);

  return <Box style={[styles.section, isResting && styles.resting]}>{children}</Box>;
}

const styles = StyleSheet.create({
  section: { containIntrinsicHeight: 'auto 0px' } as ViewStyle,
  resting: { contentVisibility: 'auto' } as ViewStyle,
});
