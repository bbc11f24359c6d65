import type { AccessibilityProps } from 'react-native';

/**
 * The press of a screen reader, for a button whose middle lies under something else: the systems would touch that in
 * its place.
 */
export const readerPressProps = (press: () => void): AccessibilityProps => ({
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: press,
});
