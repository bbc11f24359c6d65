import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { triggerSelection } from '@/lib/platform/haptics';
import { isRefused } from '@/lib/platform/PressFilter';

import { greys } from './greys';
import { PlatformSwitch, SheetSwitch } from './PlatformSwitch';

const TRACK = { true: '#34C759', false: greys.faint };
const SCROLL_DISTANCE = 8;
/**
 * So long after its touch a flip still belongs to it; a later one comes from a screen reader or a keyboard. In an
 * Android sheet the script is told that a touch has ended while the finger is still down.
 */
const FLIP_MS = 800;

export interface ToggleSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** Set this in a bottom sheet, whose drag would otherwise compete with the switch. */
  inBottomSheet?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

/**
 * The app's on/off switch. It ignores a flip when the finger was really scrolling the list around it, or when the flip
 * is the second half of the double press that has brought the switch up.
 */
export function ToggleSwitch({
  value,
  onValueChange,
  disabled = false,
  inBottomSheet = false,
  accessibilityLabel,
  accessibilityHint,
}: ToggleSwitchProps) {
  const touch = useRef({ x: 0, y: 0, voidUntil: 0 });
  const Control = inBottomSheet ? SheetSwitch : PlatformSwitch;

  function startTouch(event: GestureResponderEvent) {
    touch.current = { ...pointOf(event), voidUntil: isRefused(event) ? Infinity : 0 };
  }

  function moveTouch(event: GestureResponderEvent) {
    const { x, y } = pointOf(event);
    const dx = Math.abs(x - touch.current.x);
    const dy = Math.abs(y - touch.current.y);
    if (dy > SCROLL_DISTANCE && dy > dx) touch.current.voidUntil = Infinity;
  }

  function endTouch() {
    touch.current.voidUntil = Math.min(touch.current.voidUntil, performance.now() + FLIP_MS);
  }

  function change(next: boolean) {
    if (performance.now() < touch.current.voidUntil) return;
    triggerSelection();
    onValueChange(next);
  }

  return (
    <Control
      value={value}
      onValueChange={change}
      disabled={disabled}
      onTouchStart={startTouch}
      onTouchMove={moveTouch}
      onTouchEnd={endTouch}
      onTouchCancel={endTouch}
      trackColor={TRACK}
      ios_backgroundColor={TRACK.false}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
    />
  );
}

function pointOf({ nativeEvent }: GestureResponderEvent) {
  const { pageX, pageY } = nativeEvent.touches[0] ?? nativeEvent;
  return { x: pageX, y: pageY };
}
