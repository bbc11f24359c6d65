import HeartGlyph from '@hugeicons/core-free-icons/FavouriteIcon';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerSelection } from '@/lib/platform/haptics';

import { AppPressable } from './AppPressable';
import { Glyph } from './Glyph';
import { HeartBeat } from './HeartBeat';
import {
  INTERACTIVE_ICON_COLOR,
  INTERACTIVE_ICON_SIZE,
  INTERACTIVE_ICON_STROKE_WIDTH,
} from './interactiveIcon';
import { lazyPicture } from './lazyPicture';
import { tints } from './tints';

const HeartBurst = lazyPicture(async () => (await import('./HeartBurst')).HeartBurst);
const HeartBreak = lazyPicture(async () => (await import('./HeartBreak')).HeartBreak);

export interface FavoriteIconButtonProps {
  selected: boolean;
  onPress: () => void;
  accessibilityLabel: string;
  /** Phones' readers say it after the label: a count that is drawn beside the heart. */
  spokenValue?: string;
  /** The item shown, for cells that lists reuse: a beat does not pass on to the next. */
  recycleKey?: string;
  size?: number;
  strokeWidth?: number;
  color?: string;
  selectedColor?: string;
  fillColor?: string;
  selectedFillColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** How often the heart was set and cleared, and which of the two came last. */
interface Presses {
  like: number;
  unlike: number;
  beat: 'like' | 'unlike';
  recycleKey?: string;
}

/** A heart button that bursts when it is set and breaks when it is cleared. The caller keeps the state. */
export function FavoriteIconButton({
  selected,
  onPress,
  accessibilityLabel,
  spokenValue,
  recycleKey,
  size = INTERACTIVE_ICON_SIZE,
  strokeWidth = INTERACTIVE_ICON_STROKE_WIDTH,
  color = INTERACTIVE_ICON_COLOR,
  selectedColor = tints.brightRed,
  fillColor = 'transparent',
  selectedFillColor = tints.brightRed,
  style,
  testID,
}: FavoriteIconButtonProps) {
  const reducedMotion = useReducedMotion();
  // Lists draw hundreds of hearts: until it is pressed, one holds nothing that could move.
  const [presses, setPresses] = useState<Presses>();
  if (presses && presses.recycleKey !== recycleKey) setPresses(undefined);

  function press() {
    const beat = selected ? 'unlike' : 'like';
    const counts = { like: 0, unlike: 0, ...presses };
    if (!reducedMotion) setPresses({ ...counts, [beat]: counts[beat] + 1, beat, recycleKey });
    triggerSelection();
    onPress();
  }

  const heart = (
    <Glyph
      shapes={HeartGlyph}
      size={size}
      strokeWidth={strokeWidth}
      color={selected ? selectedColor : color}
      fill={selected ? selectedFillColor : fillColor}
    />
  );
  return (
    <AppPressable
      accessibilityState={{ selected }}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={spokenValue ? { text: spokenValue } : undefined}
      hitSlop={12}
      onPress={press}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
      testID={testID}
    >
      {presses ? (
        <View style={{ width: size, height: size }}>
          {presses.like > 0 && <HeartBurst trigger={presses.like} size={Math.max(72, 3 * size)} />}
          <HeartBeat beat={presses.beat} trigger={presses.like + presses.unlike}>
            {heart}
          </HeartBeat>
          {presses.unlike > 0 && (
            <HeartBreak
              trigger={presses.unlike}
              size={size}
              color={selectedFillColor === 'transparent' ? selectedColor : selectedFillColor}
            />
          )}
        </View>
      ) : (
        heart
      )}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', padding: 3.5, borderRadius: 9999 },
  pressed: { opacity: 0.7 },
});
