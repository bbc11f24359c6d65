import type { ComponentProps } from 'react';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { accessibilityStateProps } from './accessibilityStateProps';

export function AppPressable({
  hitSlop,
  accessibilityState,
  children,
  ...props
}: ComponentProps<typeof Pressable>) {
  const role = props.role ?? props.accessibilityRole;
  return (
    <Pressable {...(accessibilityState && accessibilityStateProps(role, accessibilityState))} {...props}>
      {(state) => (
        <>
          {!!hitSlop && <TouchArea hitSlop={hitSlop} />}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
}

/** An unseen part of the control that reaches past its edges, as far as nothing around it clips. */
function TouchArea({ hitSlop }: { hitSlop: NonNullable<PressableProps['hitSlop']> }) {
  const reach = (side: 'top' | 'right' | 'bottom' | 'left') =>
    -(typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0));
  const edges = { top: reach('top'), right: reach('right'), bottom: reach('bottom'), left: reach('left') };
  return <View style={[styles.area, edges]} />;
}

const styles = StyleSheet.create({ area: { position: 'absolute', zIndex: -1 } });
