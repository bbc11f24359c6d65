import ArrowRight01Glyph from '@hugeicons/core-free-icons/ArrowRight01Icon';
import type { ReactNode } from 'react';
import { type DimensionValue, Pressable, StyleSheet, View } from 'react-native';

import { CachedImage } from '@/components/design-system/CachedImage';
import { Glyph } from '@/components/design-system/Glyph';
import { greys } from '@/components/design-system/greys';

import {
  COMMUNITY_CARD,
  COMMUNITY_HAIRLINE,
  COMMUNITY_INK,
  COMMUNITY_MUTED,
  COMMUNITY_UPVOTE_DEEP,
} from '../palette';

interface RowProps {
  /** Names the link; a row that leads nowhere is read as it stands. */
  label: string;
  testID: string;
  onPress?: () => void;
  children: ReactNode;
}

/** The small card within a post. */
export function AttachmentRow({ label, testID, onPress, children }: RowProps) {
  if (!onPress) {
    return (
      <View testID={testID} style={[attachment.frame, attachment.row]}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={label}
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [attachment.frame, attachment.row, pressed && styles.pressed]}
    >
      {children}
      <Glyph shapes={ArrowRight01Glyph} size={18} color={greys.faint} strokeWidth={2.25} />
    </Pressable>
  );
}

export function PictureTile({
  source,
  size = 64,
  fit = 'contain',
}: {
  source?: string | null;
  size?: number;
  fit?: 'contain' | 'cover';
}) {
  return (
    <CachedImage
      source={source}
      recycleKey={source ?? undefined}
      contentFit={fit}
      showLoadingPlaceholder={false}
      style={[styles.tile, { width: size, height: size }]}
    />
  );
}

export function LoadingBars({ widths, testID }: { widths: readonly DimensionValue[]; testID: string }) {
  return (
    <View testID={testID} style={styles.bars}>
      {widths.map((width, index) => (
        <View key={index} style={[styles.bar, { width }]} />
      ))}
    </View>
  );
}

export const attachment = StyleSheet.create({
  frame: {
    padding: 8,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: COMMUNITY_HAIRLINE,
    backgroundColor: greys.hint,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  copy: { flex: 1, minWidth: 0, gap: 1 },
  eyebrow: {
    fontWeight: '700',
    letterSpacing: 0.4,
    textTransform: 'uppercase',
    color: COMMUNITY_UPVOTE_DEEP,
  },
  title: { lineHeight: 19, fontWeight: '600', color: COMMUNITY_INK },
  note: { color: COMMUNITY_MUTED },
});

const styles = StyleSheet.create({
  pressed: { opacity: 0.92, transform: [{ translateY: 1 }] },
  tile: { borderRadius: 12, overflow: 'hidden', backgroundColor: COMMUNITY_CARD },
  bars: { gap: 7, paddingVertical: 3 },
  bar: { height: 11, borderRadius: 6, backgroundColor: greys.line },
});
