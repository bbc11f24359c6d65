import { useNavigation } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

interface RootScreenRedirectProps {
  name: string;
  /** For the screen; those of a group name the screen in it. */
  params?: object;
}

/**
 * Gives way to the root screen of this name. A plain path will not do where the route's own group has a screen
 * of the same name: the router prefers the group that it is in, and would come back here for ever. Nor will it
 * do from one tab to another, where the router loses most replacements.
 */
export function RootScreenRedirect({ name, params }: RootScreenRedirectProps) {
  const root = useNavigation('/');
  useEffect(() => {
    root.dispatch(StackActions.replace(name, params));
  }, [root, name, params]);
  return null;
}
