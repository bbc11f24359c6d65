import { Alert } from 'react-native';

export interface SystemAlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** At most three: the phone's dialog has no room for a fourth and would drop it without a word. */
export type SystemAlertButtons =
  | readonly [SystemAlertButton]
  | readonly [SystemAlertButton, SystemAlertButton]
  | readonly [SystemAlertButton, SystemAlertButton, SystemAlertButton];

export interface SystemAlertOptions {
  /** Lets the shopper leave the dialog without choosing (back button, a press beside it). Off by default. */
  cancelable?: boolean;
  /** Called when the dialog was left without choosing. */
  onDismiss?: () => void;
}

/** Shows the system's own dialog. Without buttons it has a single "OK". */
export function showSystemAlert(
  title: string,
  message?: string,
  buttons?: SystemAlertButtons,
  options?: SystemAlertOptions,
): void {
  Alert.alert(title, message, buttons && [...buttons], options);
}
