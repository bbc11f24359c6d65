import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { triggerSelection } from '@/lib/platform/haptics';
import { isRefused } from '@/lib/platform/PressFilter';

import { greys } from './greys';
import { PlatformSwitch, SheetSwitch } from './PlatformSwitch';

const TRACK = { true: '#34C759', false: greys.faint };
const SCROLL_DISTANCE = 8;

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
  const touch = useRef<{ x: number; y: number; isVoid: boolean } | null>(null);
  const Control = inBottomSheet ? SheetSwitch : PlatformSwitch;

  function startTouch(event: GestureResponderEvent) {
    touch.current = { ...pointOf(event), isVoid: isRefused(event) };
  }

  function moveTouch(event: GestureResponderEvent) {
    if (!touch.current) return;
    const { x, y } = pointOf(event);
    const dx = Math.abs(x - touch.current.x);
    const dy = Math.abs(y - touch.current.y);
    if (dy > SCROLL_DISTANCE && dy > dx) touch.current.isVoid = true;
  }

  function change(next: boolean) {
    if (touch.current?.isVoid) return;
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
