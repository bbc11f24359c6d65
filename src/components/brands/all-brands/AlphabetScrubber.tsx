/*
 * Turns a finger's height on a strip of letters into the letter under it, and reports that letter
 * if it has a section. Touch, keyboard and screen reader actions all end in select, which checks
 * the letter before it tells the parent. A touch runs through grab, follow and release: grab fixes
 * where the strip stands, follow works from that, and release forgets the touch but not the chosen
 * letter.
 */
import { memo, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Colors } from '@/components/design-system/layout/Colors';
import { clamp } from '@korvanta/utils/clamp';

/**
 * Used both in the strip's style and in the sum that finds the letter, so the two must change
 * together.
 */
const PADDING = 6;
const LETTER_HEIGHT = 14;
const BUBBLE = 46;
const STEPS = [{ name: 'increment' }, { name: 'decrement' }];
/**
 * Any other key gives undefined, which the key handler ignores.
 */
const KEY_STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
};

interface Props {
  letters: readonly string[];
  availableLetters: ReadonlySet<string>;
  /** The finger has reached another letter that has a section. */
  onSelectLetter: (letter: string) => void;
  /**
   * Called before onSelectLetter on each accepted letter, including those chosen by key or screen
   * reader.
   */
  onScrub?: () => void;
  accessibilityLabel: string;
}

/** The letters at the edge of the list. They move closer together where the list is lower than they are. */
export const AlphabetScrubber = memo(function AlphabetScrubber({
  letters,
  availableLetters,
  onSelectLetter,
  onScrub,
  accessibilityLabel,
}: Props) {
  // The measured height, since the strip shrinks when its container is lower than the letters
  // need. 27 letters ask for 27 * 14 + 12 = 390.
  const [height, setHeight] = useState(0);
  const [touch, setTouch] = useState<{ letter: string; y: number } | null>(null);
  const [chosen, setChosen] = useState<string>();
  const lastLetter = useRef<string>(undefined);
  /** Where the strip stood at the first touch: a jump collapses the header, and moves it from under the finger. */
  const stripTop = useRef(0);
  const available = letters.filter((letter) => availableLetters.has(letter));
  // The place among the letters that have a section. With nothing chosen, or a chosen letter that
  // has since lost its section, indexOf gives -1 and the place falls back to 0.
  const place = Math.max(0, available.indexOf(chosen ?? ''));

  // Steps beyond either end arrive here as undefined and do nothing, so callers need no range
  // check.
  function select(letter: string | undefined) {
    if (!letter || !availableLetters.has(letter)) return;
    setChosen(letter);
    onScrub?.();
    onSelectLetter(letter);
  }

  function follow({ nativeEvent }: GestureResponderEvent) {
    const usable = height - 2 * PADDING;
    const y = nativeEvent.pageY - stripTop.current;
    // With a height of 390 and 27 letters, 378 is usable; a finger at 100 gives 94 / 378 * 27 =
    // 6.7, so index 6, the seventh letter. The clamp keeps a finger that slides past an end on the
    // last letter there.
    const letter =
      letters[clamp(Math.floor(((y - PADDING) / usable) * letters.length), 0, letters.length - 1)];
    // Before the first layout the height is 0 and usable is -12, and with no letters there is
    // nothing to find: both end here, before any state changes.
    if (usable <= 0 || !letter) return;
    setTouch({ letter, y });
    // The bubble follows each move, but select runs only when the letter changes. A letter without
    // a section is remembered too, so sliding from B over an empty C and back selects B again.
    if (letter !== lastLetter.current) select(letter);
    lastLetter.current = letter;
  }

  function grab(event: GestureResponderEvent) {
    // Page position less position in the strip: 500 - 80 puts the top at 420. This holds because
    // the cells and the bubble take no touches, so locationY is measured from the strip itself. It
    // must be set before follow runs.
    stripTop.current = event.nativeEvent.pageY - event.nativeEvent.locationY;
    follow(event);
  }

  function release() {
    // Without this, touching the same letter a second time would not select it again.
    lastLetter.current = undefined;
    setTouch(null);
  }

  // A keyboard steps through the letters, as a screen reader does.
  const keys = {
    onKeyDown({ key }: { key: string }) {
      const step = KEY_STEPS[key];
      if (step) select(available[place + step]);
    },
  };

  const colorOf = (letter: string) =>
    letter === touch?.letter ? Colors.light.tint : availableLetters.has(letter) ? greys.muted : greys.outline;

  // The strip refuses to give up a touch it has, so that a scrolling parent cannot take over
  // halfway. The bubble is centred on the finger but kept within the strip: at a height of 390 its
  // top stays between 0 and 344.
  return (
    <View style={styles.edge}>
      <View
        {...keys}
        accessible
        tabIndex={0}
        accessibilityRole="adjustable"
        accessibilityLabel={accessibilityLabel}
        aria-valuemin={0}
        aria-valuemax={available.length - 1}
        aria-valuenow={place}
        aria-valuetext={available[place]}
        accessibilityActions={STEPS}
        onAccessibilityAction={({ nativeEvent }) =>
          select(available[place + (nativeEvent.actionName === 'increment' ? 1 : -1)])
        }
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={grab}
        onResponderMove={follow}
        onResponderRelease={release}
        onResponderTerminate={release}
        style={[styles.strip, { height: letters.length * LETTER_HEIGHT + 2 * PADDING }]}
        testID="alphabet-scrubber"
      >
        {letters.map((letter) => (
          <View key={letter} aria-hidden style={styles.cell}>
            <AppText
              size={10}
              selectable={false}
              allowFontScaling={false}
              style={[styles.letter, { color: colorOf(letter) }]}
            >
              {letter}
            </AppText>
          </View>
        ))}
        {touch && (
          <View style={[styles.bubble, { top: clamp(touch.y - BUBBLE / 2, 0, height - BUBBLE) }]}>
            <AppText size={22} selectable={false} style={styles.bubbleLetter}>
              {touch.letter}
            </AppText>
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * The edge lets touches through to what lies beneath it; only the strip takes them.
 */
const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    top: 4,
    bottom: 4,
    right: 4,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  strip: {
    flexShrink: 1,
    width: 24,
    paddingVertical: PADDING,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: greys.line,
    backgroundColor: 'rgba(255, 255, 255, 0.86)',
  },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  letter: { lineHeight: 12, fontWeight: '700' },
  bubble: {
    position: 'absolute',
    right: 34,
    width: BUBBLE,
    height: BUBBLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: greys.ink,
    pointerEvents: 'none',
  },
  bubbleLetter: { fontWeight: '800', color: '#FFFFFF' },
});
