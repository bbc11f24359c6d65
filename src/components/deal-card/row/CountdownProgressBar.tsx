import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { Box } from '@/components/design-system/Box';

interface CountdownProgressBarProps {
  remainingTime: string;
  /** From 0 to 100. */
  progress: number;
  size?: keyof typeof SIZES;
}

const SIZES = {
  sm: { thickness: 5.25, textSize: 'xs', lineHeight: 16, spaceAbove: 7 },
  md: { thickness: 7, textSize: 'xs', lineHeight: 16, spaceAbove: 10.5 },
  lg: { thickness: 14, textSize: 'lg', lineHeight: 24, spaceAbove: 14 },
} as const;

const GAP = 5.25;

/** Of the bar at its usual size, with the space above it. */
export const COUNTDOWN_BAR_HEIGHT = SIZES.md.spaceAbove + SIZES.md.lineHeight + GAP + SIZES.md.thickness;

/** How long a deal has left, in words and as a bar. */
export function CountdownProgressBar({ remainingTime, progress, size = 'md' }: CountdownProgressBarProps) {
  const t = useTranslations('components.deals.countdown');
  if (!remainingTime) return null;

  const { thickness, textSize, lineHeight, spaceAbove } = SIZES[size];
  const strong = (text: ReactNode) => (
    <AppText size={textSize} style={styles.strong}>
      {text}
    </AppText>
  );
  return (
    <Box style={{ marginTop: spaceAbove, gap: GAP }}>
      <Box style={styles.line}>
        <Box style={[styles.fill, { width: thickness, height: thickness }]} />
        <AppText size={textSize} numberOfLines={1} style={[styles.message, { lineHeight }]}>
          {t.rich('hurryRemaining', { remaining: remainingTime, strong })}
        </AppText>
      </Box>
      <Box style={styles.track}>
        <Box style={[styles.fill, { width: `${progress}%`, height: thickness }]} />
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  message: { flexShrink: 1, fontWeight: '500', color: '#e11d48' },
  strong: { fontWeight: '800', color: '#e11d48' },
  track: { borderRadius: 9999, backgroundColor: '#ffe4e6' },
  fill: { borderRadius: 9999, backgroundColor: '#f43f5e' },
});
