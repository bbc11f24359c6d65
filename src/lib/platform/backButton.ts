import { BackHandler } from 'react-native';

/** What the back button does where there is nothing to go back to. */
export const leaveApp = (): void => BackHandler.exitApp();

/**
 * Asks `onBack` when the shopper presses the system's back button; the listener added last is asked first. Answering
 * true keeps the press from going any further. Call the returned function to remove the listener.
 */
export function addBackListener(onBack: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
  return () => subscription.remove();
}
