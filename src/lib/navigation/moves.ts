import { type Href, router } from 'expo-router';

import { runWithNavigationLock } from './navigation-lock';

/** Goes one screen back. A page that was opened from a link has none before it: `above` replaces it. */
export function goBackOr(above: Href | null): void {
  if (router.canGoBack()) router.back();
  else if (above) router.replace(above);
}

/** Opens a screen once, also after a double press. Returns whether it did. */
export const pushOnce = (href: Href | null): boolean =>
  !!href && runWithNavigationLock(() => router.push(href), JSON.stringify(href));

/** Closes what is open and goes to a tab, from anywhere: the router loses a replace between two tabs. */
export function returnToTabs(href: Href): void {
  if (router.canDismiss()) router.dismissAll();
  router.navigate(href);
}
