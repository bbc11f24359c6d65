import { type Href, router } from 'expo-router';

import { onceAddressFollows } from '@/lib/platform/onceAddressFollows';
import { goToForgottenPage, hasForgottenPage, isRebuiltHere } from '@/lib/platform/rebuiltPage';

import { runWithNavigationLock } from './navigation-lock';

/** Goes one screen back. A page that was opened from a link has none before it: `above` replaces it. */
export function goBackOr(above: Href | null): void {
  // Below a sheet that was built anew, the router has put Home in the place of the page before.
  const knowsPageBefore = router.canGoBack() && !(isRebuiltHere() && hasForgottenPage());
  if (knowsPageBefore) router.back();
  else if (hasForgottenPage()) goToForgottenPage();
  else if (above) router.replace(above);
}

/**
 * Opens a page, unless another press has opened one just before: a double press opens a single page. Returns whether it
 * did. A press with a `lockKey` of its own looks only at presses with the same key.
 */
export const pushOnce = (href: Href | null, lockKey?: string): boolean =>
  !!href && runWithNavigationLock(() => router.push(href), lockKey);

/** Closes what is open and goes to a tab, from anywhere: the router loses a replace between two tabs. */
export function returnToTabs(href: Href): void {
  if (!router.canDismiss()) return router.navigate(href);
  router.dismissAll();
  onceAddressFollows(() => router.navigate(href));
}
