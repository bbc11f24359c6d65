import { BlurView } from 'expo-blur';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { LinearGradient } from '@/components/design-system/LinearGradient';

const LAYER_HEIGHTS = [100, 88, 76, 64, 54, 44, 36, 28, 22, 16];
const VEIL_ALPHAS = [0.7, 0.32, 0.08, 0];
const VEIL_STOPS = [0, 0.42, 0.68, 0.88];

interface Props extends ViewProps {
  /** The edge at which the blur is deepest. */
  direction?: 'top' | 'bottom';
  tint?: 'dark' | 'light';
  intensity?: number;
}

/** A blur that thins out in ten steps, under a veil that fades with it. */
export function ProgressiveBlur({ direction = 'top', tint = 'dark', intensity = 5, style, ...props }: Props) {
  const veil = tint === 'light' ? '255,255,255' : '0,0,0';
  const edge = direction === 'top' ? 0 : 1;
  return (
    <View {...props} style={[style, styles.inert]}>
      {LAYER_HEIGHTS.map((height) => (
        <BlurView
          key={height}
          tint={tint}
          intensity={intensity}
          style={[styles.layer, { [direction]: 0, height: `${height}%` }]}
        />
      ))}
      <LinearGradient
        colors={VEIL_ALPHAS.map((alpha) => `rgba(${veil},${alpha})`)}
        locations={VEIL_STOPS}
        start={{ x: 0, y: edge }}
        end={{ x: 0, y: 1 - edge }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  inert: { pointerEvents: 'none' },
  layer: { position: 'absolute', left: 0, right: 0 },
});
