import { useNavigation } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

/**
 * Gives way to the root screen of this name. A plain path will not do where the route's own group has a screen
 * of the same name: the router prefers the group that it is in, and would come back here for ever.
 */
export function RootScreenRedirect({ name }: { name: string }) {
  const root = useNavigation('/');
  useEffect(() => {
    root.dispatch(StackActions.replace(name));
  }, [root, name]);
  return null;
}
