import type { ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppText } from '../AppText';
import { popupTokens } from './popup-tokens';

const { text } = popupTokens.celebration;

export const CELEBRATION_HERO_SIZE = 184;
/** The sunburst that callers draw around a hero. */
export const CELEBRATION_RAYS_SIZE = 390;

const COMPACT_BELOW = 760;

type MovingStyle = StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>;

export interface CelebrationHeroProps {
  hero?: ReactNode;
  eyebrow?: string;
  title: string;
  meta?: ReactNode;
  description?: string;
  details?: ReactNode;
  actions?: ReactNode;
  /** The hero's size as a multiple of its usual one, when the caller enlarges it: the text keeps clear of it. */
  heroScale?: number;
  heroStyle?: MovingStyle;
  contentStyle?: MovingStyle;
  actionsStyle?: MovingStyle;
  /** Called with the place of the hero's middle in the overlay. */
  onHeroCenter?: (center: { x: number; y: number }) => void;
  testID?: string;
}

/**
 * How a celebration is laid out: a picture with its text in the middle, the actions near the bottom edge.
 * Taps on empty space go through to the backdrop.
 */
export function CelebrationHero({
  hero,
  eyebrow,
  title,
  meta,
  description,
  details,
  actions,
  heroScale = 1,
  heroStyle,
  contentStyle,
  actionsStyle,
  onHeroCenter,
  testID = 'celebration-hero',
}: CelebrationHeroProps) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const compact = height < COMPACT_BELOW;
  const bottom = Math.max(insets.bottom, 16) + (compact ? 12 : 24);
  const roomHeight = CELEBRATION_HERO_SIZE * heroScale;

  function reportCenter({ nativeEvent }: LayoutChangeEvent) {
    onHeroCenter?.({ x: width / 2, y: nativeEvent.layout.y + roomHeight / 2 });
  }

  return (
    <View collapsable={false} style={styles.layout} testID={testID}>
      <View
        style={[
          styles.centered,
          {
            paddingTop: Math.max(insets.top, 16),
            paddingBottom: bottom + (compact ? 56 + 20 : 64 + 32),
          },
        ]}
        testID={`${testID}-centered-content`}
      >
        <View style={[styles.group, { gap: compact ? 12 : 20 }]} onLayout={reportCenter}>
          <View style={[styles.heroRoom, { height: roomHeight }]}>
            <Animated.View
              style={[styles.hero, { top: roomHeight / 2 - CELEBRATION_HERO_SIZE / 2 }, heroStyle]}
            >
              {hero}
            </Animated.View>
          </View>
          <Animated.View style={[styles.text, contentStyle]}>
            {!!eyebrow && (
              <AppText size="sm" style={styles.eyebrow}>
                {eyebrow}
              </AppText>
            )}
            <AppText accessibilityRole="header" size="xl" style={styles.title}>
              {title}
            </AppText>
            {!!meta && <View style={styles.meta}>{meta}</View>}
            {!!description && (
              <AppText size="sm" style={styles.description}>
                {description}
              </AppText>
            )}
            {details}
          </Animated.View>
        </View>
      </View>
      <Animated.View style={[styles.actions, { bottom }, actionsStyle]} testID={`${testID}-actions`}>
        {actions}
      </Animated.View>
    </View>
  );
}

const passing: ViewStyle = { pointerEvents: 'box-none' };

const styles = StyleSheet.create({
  layout: { ...StyleSheet.absoluteFill, ...passing },
  centered: { ...passing, flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 28 },
  group: { ...passing, width: '100%', alignItems: 'center' },
  heroRoom: { ...passing, width: CELEBRATION_HERO_SIZE },
  hero: { position: 'absolute', left: 0, width: CELEBRATION_HERO_SIZE, height: CELEBRATION_HERO_SIZE },
  text: { width: '100%', gap: 10 },
  eyebrow: {
    fontWeight: '700',
    letterSpacing: 0.25,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: text.eyebrow,
  },
  title: { fontWeight: '700', textAlign: 'center', color: text.title },
  meta: { alignItems: 'center' },
  description: { textAlign: 'center', color: text.body },
  actions: { ...passing, position: 'absolute', right: 0, left: 0 },
});
