import { type PropsWithChildren, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FadeOut } from 'react-native-reanimated';

import { AppText } from '@/components/design-system/AppText';
import { Entrance } from '@/components/design-system/Entrance';
import { greys } from '@/components/design-system/greys';
import { ORANGE_CTA_FACE, ORANGE_CTA_LIP } from '@/components/design-system/raisedButtonTokens';
import { tints } from '@/components/design-system/tints';
import { useReducedMotion } from '@/hooks/useReducedMotion';

export interface HeroProps {
  /** Whether its loops run. */
  active: boolean;
}

export const PRICE_RED = tints.red;

/** How far below its place something begins that rises in. */
export const RISE = 25;

const STAGE = { width: 342, height: 192 };

/** A scene is laid out at one size and scaled to the frame, so it looks the same on every screen. */
export function Scene({ style, testID, children }: PropsWithChildren<{ style?: ViewStyle; testID: string }>) {
  const [width, setWidth] = useState(0);
  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)} style={styles.frame} testID={testID}>
      {width > 0 && (
        <View style={[STAGE, { transform: [{ scale: width / STAGE.width }] }, style]}>{children}</View>
      )}
    </View>
  );
}

/** Leaves the left of a scene to the mascot. */
export const BESIDE_MASCOT: ViewStyle = {
  alignItems: 'flex-end',
  justifyContent: 'center',
  paddingRight: 0.04 * STAGE.width,
};

export const COLUMN_WIDTH = 0.64 * STAGE.width;

export const useFadeOut = (duration: number) => (useReducedMotion() ? undefined : FadeOut.duration(duration));

const TONES = {
  white: { face: '#FFFFFF', lip: greys.line, shadow: 'rgba(0, 0, 0, 0.08)', border: 1 },
  green: { face: '#DCFCE7', lip: '#86D9A5', shadow: 'rgba(22, 163, 74, 0.18)', border: 0 },
  orange: { face: ORANGE_CTA_FACE, lip: ORANGE_CTA_LIP, shadow: 'rgba(251, 113, 24, 0.3)', border: 0 },
};

interface RaisedProps extends PropsWithChildren {
  tone?: keyof typeof TONES;
  depth: number;
  radius?: number;
  /** Of the face. */
  style?: StyleProp<ViewStyle>;
}

/** A face on a darker lip, like the app's main button. */
export function Raised({ tone = 'white', depth, radius = 9999, style, children }: RaisedProps) {
  const { face, lip, shadow, border } = TONES[tone];
  const boxShadow = `0px ${depth}px ${2 * depth}px ${shadow}`;
  return (
    <View style={{ paddingBottom: depth, borderRadius: radius, backgroundColor: lip, boxShadow }}>
      <View
        style={[
          { borderRadius: radius, borderWidth: border, borderColor: lip, backgroundColor: face },
          style,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

export function DiscountChip({ label, isLarge = false }: { label: string; isLarge?: boolean }) {
  return (
    <Raised tone="green" depth={isLarge ? 4 : 2} style={isLarge ? styles.largeChip : styles.chip}>
      <AppText
        size={isLarge ? 14 : 10}
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.discount, { lineHeight: isLarge ? 18 : 13 }]}
      >
        {label}
      </AppText>
    </Raised>
  );
}

export function HeroSparks({ style }: { style: ViewStyle }) {
  return (
    <View style={[styles.sparks, style]}>
      <Entrance duration={400} delay={200}>
        <View style={[styles.stroke, styles.longStroke]} />
        <View style={[styles.stroke, styles.shortStroke]} />
      </Entrance>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  chip: { paddingHorizontal: 7, paddingVertical: 1 },
  largeChip: { paddingHorizontal: 10, paddingVertical: 6 },
  discount: { color: '#166534', fontWeight: '800', letterSpacing: -0.3 },
  sparks: { position: 'absolute', width: 34, height: 30 },
  stroke: { position: 'absolute', height: 6, borderRadius: 3, backgroundColor: ORANGE_CTA_FACE },
  longStroke: { left: 4, top: 2, width: 20, transform: [{ rotate: '-62deg' }] },
  shortStroke: { left: 16, top: 18, width: 16, transform: [{ rotate: '-28deg' }] },
});
