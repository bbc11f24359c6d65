import type { AccessibilityProps } from 'react-native';

export const readerPressProps = (press: () => void): AccessibilityProps => ({ onAccessibilityTap: press });
