import { useEffect, useState } from 'react';
import { Text, type AccessibilityRole, type StyleProp, type TextStyle } from 'react-native';

import { useReducedMotion } from '@/hooks/useReducedMotion';
import { triggerClockTick } from '@/lib/platform/haptics';

import { AppText, type AppTextSize } from './AppText';
import { getTypewriterGlyphs } from './typewriterGlyphs';

/** Callers time what follows a typed title with these three. */
export const TYPEWRITER_PER_CHAR_MS = 3;
export const TYPEWRITER_TITLE_START_DELAY = 60;
export const TYPEWRITER_GAP_MS = 120;

const MIN_TICK_SPACING_MS = 55;
const FRAME_MS = 16;

interface TypewriterTextProps {
  text: string;
  startDelayMs?: number;
  perCharMs?: number;
  size?: AppTextSize | number;
  style?: StyleProp<TextStyle>;
  accessibilityRole?: AccessibilityRole;
}

/** Reveals a text character by character; it takes its whole place from the first frame on. */
export function TypewriterText(props: TypewriterTextProps) {
  const { text, startDelayMs, perCharMs } = props;
  // A new text or pace starts over from an empty line.
  return <TypedText key={JSON.stringify([text, startDelayMs, perCharMs])} {...props} />;
}

function TypedText({
  text,
  startDelayMs = 0,
  perCharMs = TYPEWRITER_PER_CHAR_MS,
  size,
  style,
  accessibilityRole,
}: TypewriterTextProps) {
  const visibleCount = useVisibleCount(text, startDelayMs, perCharMs);
  return (
    <AppText size={size} style={style} accessibilityRole={accessibilityRole} accessibilityLabel={text}>
      {getTypewriterGlyphs(text, visibleCount).map(({ character, visible }, index) => (
        <Text key={`${index}${character}`} style={visible ? undefined : HIDDEN}>
          {character}
        </Text>
      ))}
    </AppText>
  );
}

const HIDDEN = { color: 'transparent' } as const;

function useVisibleCount(text: string, startDelayMs: number, perCharMs: number): number {
  const reducedMotion = useReducedMotion();
  const [visibleCount, setVisibleCount] = useState(0);

  useEffect(() => {
    if (reducedMotion) return;
    const characters = Array.from(text);
    let cursor = 0;
    let lastTick = -Infinity;
    let timer: ReturnType<typeof setInterval> | undefined;

    // Counted by the clock, not by firings: a phone fires a timer at most once a frame.
    const type = (startedAt: number) => {
      const now = performance.now();
      const due = Math.min(Math.floor((now - startedAt) / perCharMs), characters.length);
      const hasInk = characters.slice(cursor, due).some((character) => character !== ' ');
      if (hasInk && now - lastTick >= MIN_TICK_SPACING_MS) {
        triggerClockTick();
        lastTick = now;
      }
      cursor = due;
      setVisibleCount(due);
      if (due === characters.length) clearInterval(timer);
    };
    const delay = setTimeout(() => {
      timer = setInterval(type, Math.max(perCharMs, FRAME_MS), performance.now());
    }, startDelayMs);

    return () => {
      clearTimeout(delay);
      clearInterval(timer);
    };
  }, [text, startDelayMs, perCharMs, reducedMotion]);

  return reducedMotion ? Infinity : visibleCount;
}
