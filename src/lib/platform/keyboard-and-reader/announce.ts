import { AccessibilityInfo } from 'react-native';

/** A screen reader says it when it has finished its sentence. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
