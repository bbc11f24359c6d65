import { type ComponentProps, useId } from 'react';
import { Pressable, type PressableProps, StyleSheet, type ViewStyle } from 'react-native';

import { accessibilityStateProps } from './accessibilityStateProps';
import { Box } from './Box';

/** The ring of the keyboard's focus goes around it, and not over it as in larger controls. */
const SMALL = { dataSet: { small: true } };

export function AppPressable({
  hitSlop,
  accessibilityState,
  accessibilityHint,
  children,
  ...props
}: ComponentProps<typeof Pressable>) {
  const hintId = useId();
  const role = props.role ?? props.accessibilityRole;
  return (
    <Pressable
      {...(accessibilityState && accessibilityStateProps(role, accessibilityState))}
      {...(hitSlop ? SMALL : undefined)}
      {...(accessibilityHint ? { 'aria-describedby': hintId } : undefined)}
      {...props}
    >
      {(state) => (
        <>
          {!!hitSlop && <Box style={touchArea(hitSlop)} />}
          {/* A browser's reader takes hints only from another element, which may be hidden. */}
          {!!accessibilityHint && (
            <span id={hintId} hidden>
              {accessibilityHint}
            </span>
          )}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
}

const touchAreas = new Map<string, ViewStyle>();

/** An unseen part of the control that reaches past its edges, as far as nothing around it clips. */
function touchArea(hitSlop: NonNullable<PressableProps['hitSlop']>) {
  const key = JSON.stringify(hitSlop);
  if (!touchAreas.has(key)) {
    const reach = (side: 'top' | 'right' | 'bottom' | 'left') =>
      -(typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0));
    const edges = { top: reach('top'), right: reach('right'), bottom: reach('bottom'), left: reach('left') };
    touchAreas.set(key, StyleSheet.create({ area: { position: 'absolute', zIndex: -1, ...edges } }).area);
  }
  return touchAreas.get(key);
}
