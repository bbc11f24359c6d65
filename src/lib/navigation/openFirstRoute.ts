import type { Href } from 'expo-router';

import { isRootModalHref, replaceRootRoute, ROOT_MODAL_BASE_ROUTE, type RootRouter } from './rootModals';
import { getPathname } from './restorableHref';

const IN_THE_TABS = /^\/(?:\(tabs\)|home|blog|top|name-brand-deals|profile)(?:\/|$)/;

/**
 * Puts the first real screen in place of the empty one. A screen that is reopened gets the home tab under it,
 * as it had when the shopper left.
 */
export function openFirstRoute(router: RootRouter, href: string, isReopened: boolean): void {
  const options = { hasBaseScreen: false, withAnchor: true };
  if (isReopened && !isRootModalHref(href) && !IN_THE_TABS.test(getPathname(href) ?? '/')) {
    replaceRootRoute(router, ROOT_MODAL_BASE_ROUTE, options);
    router.push(href as Href);
  } else {
    replaceRootRoute(router, href as Href, options);
  }
}
