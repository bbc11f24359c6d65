import * as QuickActions from 'expo-quick-actions';

export interface QuickActionItem {
  id: string;
  title: string;
  subtitle: string;
  icon: string;
}

/** The action that launched the app, if one did. */
export const launchQuickAction: { id: string } | undefined = QuickActions.initial;

/** Replaces what the launcher offers when the app's icon is held. */
export const setQuickActions = (actions: QuickActionItem[]): Promise<void> => QuickActions.setItems(actions);

export function subscribeQuickActions(listener: (action: { id: string }) => void): () => void {
  const subscription = QuickActions.addListener(listener);
  return () => subscription.remove();
}
