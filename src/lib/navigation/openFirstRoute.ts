import type { Href } from 'expo-router';

import { getPathname } from './restorableHref';
import { isRootModalHref, replaceRootRoute, ROOT_MODAL_BASE_ROUTE, type RootRouter } from './rootModals';

const TAB_PAGE = /^\/(?:\(tabs\)\/)?(?:home|blog|top|name-brand-deals|profile)(?<inside>\/.+)?$/;

/**
 * Puts the first real screen in place of the empty one. A screen that is reopened gets the home tab under it,
 * as it had when the shopper left.
 */
export function openFirstRoute(router: RootRouter, href: string, isReopened: boolean): void {
  const tabPage = TAB_PAGE.exec(getPathname(href) ?? '');
  if (isReopened && !tabPage && !isRootModalHref(href)) {
    router.replace(ROOT_MODAL_BASE_ROUTE);
    router.push(href as Href);
    return;
  }
  // Only a page inside a tab has an anchor. The address shows that one was asked for, so no other page does.
  const withAnchor = !!tabPage?.groups?.inside;
  replaceRootRoute(router, href as Href, { hasBaseScreen: false, withAnchor });
}
