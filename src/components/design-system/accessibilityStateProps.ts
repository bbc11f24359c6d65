import type { AccessibilityRole, AccessibilityState, Role } from 'react-native';

const CHECKED_ROLES = ['radio', 'checkbox', 'switch'];

/**
 * The spoken state of a control, to spread into it; `AppPressable` does so by itself. Phones read
 * `accessibilityState`; browsers know only the aria names, where a chosen button is "pressed", a chosen radio
 * "checked" and everything else that is chosen "selected".
 */
export function accessibilityStateProps(
  role: AccessibilityRole | Role | undefined,
  state: AccessibilityState,
) {
  const chosen = CHECKED_ROLES.includes(role ?? '')
    ? { 'aria-checked': state.checked ?? state.selected }
    : {
        'aria-checked': state.checked,
        [role === 'button' ? 'aria-pressed' : 'aria-selected']: state.selected,
      };
  return { accessibilityState: state, 'aria-busy': state.busy, 'aria-expanded': state.expanded, ...chosen };
}
