import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text, once it has finished its present sentence. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
