import { useNavigation, useRouter, type Href } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

import { tabPressEmitter, type SameTabPress } from './tabPressEmitter';

interface TabStackNavigation {
  getState(): { routes: readonly unknown[] } | undefined;
  isFocused(): boolean;
  dispatch(action: ReturnType<typeof StackActions.popToTop>): void;
}
type TabRouter = Pick<ReturnType<typeof useRouter>, 'back' | 'replace'>;

export function tabStackCanPop(navigation: Pick<TabStackNavigation, 'getState'>): boolean {
  return (navigation.getState()?.routes.length ?? 0) > 1;
}

/** Answers a press on the current tab by going back to the tab's root; returns whether the event was for that tab. */
export function popToTopOnSameTabPress(
  tab: string,
  navigation: TabStackNavigation,
  router: TabRouter,
  event: SameTabPress,
): boolean {
  if (event.tab !== tab || !navigation.isFocused()) return false;
  if (tabStackCanPop(navigation)) navigation.dispatch(StackActions.popToTop());
  else router.replace(`/(tabs)/${tab}` as Href);
  return true;
}

export function usePopToTopOnSameTabPress(tab: string): void {
  const navigation = useNavigation();
  const router = useRouter();
  useEffect(() => {
    const subscription = tabPressEmitter.addListener('sameTabPress', (event) =>
      popToTopOnSameTabPress(tab, navigation, router, event),
    );
    return () => {
      subscription.remove();
    };
  }, [navigation, router, tab]);
}

/** Back inside the tab; a page that is the only one of its stack gives way to the fallback. */
export function goBackWithinTabStack(
  navigation: Pick<TabStackNavigation, 'getState'>,
  router: TabRouter,
  fallbackHref: Href,
): void {
  if (tabStackCanPop(navigation)) router.back();
  else router.replace(fallbackHref);
}
