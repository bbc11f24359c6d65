import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSelection } from '@/lib/platform/haptics';

import { AppPressable } from './AppPressable';
import { Heart } from './iconRegistry';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
import { lazyPicture } from './lazyPicture';
import { useHeartBeat } from './useHeartBeat';

const HeartBurst = lazyPicture(async () => (await import('./HeartBurst')).HeartBurst);
const HeartBreak = lazyPicture(async () => (await import('./HeartBreak')).HeartBreak);

export interface FavoriteIconButtonProps {
  selected: boolean;
  onPress: () => void;
  accessibilityLabel: string;
  size?: number;
  strokeWidth?: number;
  color?: string;
  selectedColor?: string;
  fillColor?: string;
  selectedFillColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A heart that bursts when it is given and breaks when it is taken back. What it stands for is the caller's. */
export function FavoriteIconButton({
  selected,
  onPress,
  accessibilityLabel,
  size = INTERACTIVE_ICON_SIZE,
  strokeWidth = INTERACTIVE_ICON_STROKE_WIDTH,
  color = INTERACTIVE_ICON_COLOR,
  selectedColor = '#ef4444',
  fillColor = 'transparent',
  selectedFillColor = '#ef4444',
  style,
  testID,
}: FavoriteIconButtonProps) {
  const reducedMotion = useReducedMotion();
  const heart = useHeartBeat();

  function press() {
    if (!reducedMotion) heart.play(selected ? 'unlike' : 'like');
    triggerSelection();
    onPress();
  }

  return (
    <AppPressable
      accessibilityState={{ selected }}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={12}
      onPress={press}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
      testID={testID}
    >
      <View style={{ width: size, height: size }}>
        {heart.likes > 0 && <HeartBurst trigger={heart.likes} size={Math.max(72, 3 * size)} />}
        <Animated.View style={heart.style}>
          <Heart
            size={size}
            strokeWidth={strokeWidth}
            color={selected ? selectedColor : color}
            fill={selected ? selectedFillColor : fillColor}
          />
        </Animated.View>
        {heart.unlikes > 0 && (
          <HeartBreak
            trigger={heart.unlikes}
            size={size}
            color={selectedFillColor === 'transparent' ? selectedColor : selectedFillColor}
          />
        )}
      </View>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', padding: 3.5, borderRadius: 9999 },
  pressed: { opacity: 0.7 },
});
