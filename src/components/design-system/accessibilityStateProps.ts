import type { AccessibilityRole, AccessibilityState } from 'react-native';

/**
 * The spoken state of a control, to spread into it. Phones read `accessibilityState`; browsers know only the
 * aria names, where a chosen button is "pressed" and everything else that is chosen is "selected".
 */
export function accessibilityStateProps(role: AccessibilityRole | undefined, state: AccessibilityState) {
  return {
    accessibilityState: state,
    'aria-busy': state.busy,
    'aria-checked': state.checked,
    'aria-expanded': state.expanded,
    [role === 'button' ? 'aria-pressed' : 'aria-selected']: state.selected,
  };
}
