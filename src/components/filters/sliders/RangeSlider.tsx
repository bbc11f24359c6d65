import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withSpring,
} from 'react-native-reanimated';

import { filterColors } from '@/components/design-system/filter-tokens';

import { HALF_THUMB, type Thumb, THUMB_SIZE, type Way } from './sliderMapping';
import { type SliderValues, useSliderGestures } from './useSliderGestures';

const SPRING = { damping: 18, stiffness: 280, mass: 1 };

const KEY_WAYS: Partial<Record<string, Way>> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -4,
  PageUp: 4,
  Home: -Infinity,
  End: Infinity,
};
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/** A thumb as keyboard and screen reader have it. */
interface ThumbControl {
  label: string;
  valueText: string;
  onStep: (way: Way) => void;
}

interface RangeSliderProps extends SliderValues {
  lowControl?: ThumbControl;
  highControl: ThumbControl;
  testID?: string;
}

/** A track with one thumb or two. Up and down, a finger on it scrolls what lies around. */
export function RangeSlider({ lowControl, highControl, testID, ...values }: RangeSliderProps) {
  const { min, max, low, high } = values;
  const { gesture, onLayout, width, lowPlace, highPlace, held } = useSliderGestures(values);
  const fill = useAnimatedStyle(() => ({
    transform: [
      { translateX: lowPlace.get() },
      { scaleX: width.get() && (highPlace.get() - lowPlace.get()) / width.get() },
    ],
  }));

  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View collapsable={false} onLayout={onLayout} style={styles.control} testID={testID}>
        <View style={styles.track}>
          <Animated.View style={[styles.fill, fill]} />
        </View>
        {low !== undefined && lowControl && (
          <SliderThumb
            thumb="low"
            place={lowPlace}
            held={held}
            range={{ min, max, now: low }}
            {...lowControl}
          />
        )}
        <SliderThumb
          thumb="high"
          place={highPlace}
          held={held}
          range={{ min, max, now: high }}
          {...highControl}
        />
      </View>
    </GestureDetector>
  );
}

interface SliderThumbProps extends ThumbControl {
  range: { min: number; max: number; now: number };
  thumb: Thumb;
  place: SharedValue<number>;
  held: SharedValue<Thumb | null>;
}

function SliderThumb({ thumb, place, held, range, label, valueText, onStep }: SliderThumbProps) {
  const scale = useDerivedValue(() => withSpring(held.get() === thumb ? 1.12 : 1, SPRING));
  const motion = useAnimatedStyle(() => ({
    zIndex: held.get() === thumb ? 2 : 1,
    transform: [{ translateX: place.get() }, { scale: scale.get() }],
  }));
  const steps = {
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
    onKeyDown(event: { key: string; preventDefault(): void }) {
      const way = KEY_WAYS[event.key];
      if (!way) return;
      event.preventDefault();
      onStep(way);
    },
  };
  return (
    <Animated.View
      {...steps}
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityActions={ACTIONS}
      aria-valuemin={range.min}
      aria-valuemax={range.max}
      aria-valuenow={range.now}
      aria-valuetext={valueText}
      style={[styles.thumb, motion]}
    >
      <View style={styles.dot} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  control: { height: 46, justifyContent: 'center', cursor: 'pointer' },
  track: {
    height: 8,
    marginHorizontal: HALF_THUMB,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(120, 120, 128, 0.16)',
  },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: filterColors.primary },
  thumb: {
    position: 'absolute',
    left: 0,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: HALF_THUMB,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(0, 0, 0, 0.12)',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.16)',
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: filterColors.primary },
});
