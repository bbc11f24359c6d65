import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, G, Path, Text } from 'react-native-svg';
import { useTranslations } from 'use-intl';

import { KorvantaMark } from '@/components/design-system/artwork/KorvantaMark';
import { tints } from '@/components/design-system/tints';
import { APP_FONT_FAMILIES } from '@/components/design-system/typography';
import type { SpinWheelSegment } from '@/stores/app-config-store/settings';

import { sliceShape, type SpinWheelGeometry } from './geometry';
import { sliceLabel } from './spinTexts';

interface Props {
  segments: readonly SpinWheelSegment[];
  geometry: SpinWheelGeometry;
  rotation: SharedValue<number>;
}

const BRASS = '#B45309';

/** Rim, hub and pointer stand still; the slices turn between them. */
export function WheelFace({ segments, geometry, rotation }: Props) {
  const t = useTranslations('components.top.dailySpinWheel');
  const { containerWidth, wheelSize, radius, rimSize, rimCenter, rimLights } = geometry;
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.get()}deg` }] }));
  return (
    <View aria-hidden style={[styles.block, { width: containerWidth, height: containerWidth }]}>
      <Svg width={containerWidth} height={containerWidth} style={styles.layer}>
        <Circle
          cx={rimCenter}
          cy={rimCenter}
          r={radius + rimSize}
          fill={tints.amber}
          stroke={BRASS}
          strokeWidth={2}
        />
        <Circle cx={rimCenter} cy={rimCenter} r={radius + 2} fill="#78350F" />
        {rimLights.map(({ x, y, color }, index) => (
          <Circle key={index} cx={x} cy={y} r={3} fill={color} stroke={BRASS} strokeWidth={1} />
        ))}
      </Svg>
      <Animated.View renderToHardwareTextureAndroid style={turning} testID="spin-wheel-slices">
        <Svg width={wheelSize} height={wheelSize}>
          {segments.map((segment, index) => {
            const { path, label, textRotation } = sliceShape(index, segments.length, radius);
            return (
              <G key={index}>
                <Path d={path} fill={segment.color} stroke="#FFFFFF" strokeWidth={2} />
                <Text
                  y={4.5}
                  transform={`translate(${label.x} ${label.y}) rotate(${textRotation})`}
                  fill={segment.textColor}
                  fontFamily={APP_FONT_FAMILIES.bold}
                  fontSize={radius < 110 ? 11 : 13}
                  textAnchor="middle"
                >
                  {sliceLabel(segment, t)}
                </Text>
              </G>
            );
          })}
        </Svg>
      </Animated.View>
      <View style={[styles.disc, styles.hub]}>
        <View style={[styles.disc, styles.hubFace]}>
          <KorvantaMark size={28} />
        </View>
      </View>
      <Svg width={32} height={34} style={[styles.layer, { right: rimSize - 13, top: rimCenter - 17 }]}>
        <Path
          d="M3 17 29 3v28Z"
          fill={tints.brightRed}
          stroke="#FFFFFF"
          strokeWidth={3}
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center', alignSelf: 'center', overflow: 'hidden' },
  layer: { position: 'absolute' },
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  hub: {
    position: 'absolute',
    width: 56,
    height: 56,
    borderWidth: 2,
    borderColor: '#A16207',
    backgroundColor: '#EAB308',
  },
  hubFace: { width: 42, height: 42, backgroundColor: '#FFFFFF' },
});
