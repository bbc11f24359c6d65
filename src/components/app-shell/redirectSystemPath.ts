import { router, type Href } from 'expo-router';

import { isMetaCppUrl } from '@/lib/attribution/isMetaCppUrl';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { isOnlyOnWeb } from '@/lib/navigation/contentLinkTarget';
import { askModalPagesToGiveWay, askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { handleKorvantaScheme } from '@/lib/navigation/handleKorvantaScheme';
import { isKlaviyoTrackingLink, resolveKlaviyoTrackingLink } from '@/lib/navigation/klaviyoLinks';
import { isJsReloadLaunch } from '@/lib/navigation/launch';
import { KORVANTA_DOMAINS, ONELINK_DOMAINS } from '@/lib/navigation/linkHosts';
import { mapWebRouteToNative } from '@/lib/navigation/mapWebRouteToNative';
import { NavigationState } from '@/lib/navigation/navigation-state';
import { reportLinkFailure } from '@/lib/navigation/reportLinkFailure';
import { marketForKorvantaUrl } from '@/lib/navigation/retailerDeepLinkRoutes';
import { deferRootModalOnColdStart, isRootModalHref } from '@/lib/navigation/rootModals';
import { safeLinkRoute } from '@/lib/navigation/routableHref';
import { HOME_ROUTE } from '@/lib/navigation/typedInternalRoutes';
import { chooseLaunchLink } from '@/lib/platform/launchLink';
import { openOutside } from '@/lib/platform/webBrowser';
import { holdPrompts } from '@/lib/prompts/promptTurn';
import { redactIncomingLink } from '@/lib/redactLink';
import { openLinkInNativeMarketplace } from '@/stores/marketplace-store';

import { startsAtHome } from './startsAtHome';

interface IncomingLink {
  path: string;
  /** Whether this link started the app. */
  initial: boolean;
}

const holdsHost = (link: string, hosts: readonly string[]) => hosts.some((host) => link.includes(host));

/** Without a link the router starts with the app's bare address. */
const BARE_ADDRESS = /^(?:korvanta:)?\/*$/;

const CARRIES_SESSION = /[#?&]access_token=/;
/**
 * How Google's page was answered, which Android tells the router too, or the link of a mail that confirms an address.
 * Whoever listens for sessions takes it, and the shopper stays where they are.
 */
const SIGN_IN_ANSWER = /^korvanta:\/*profile\/?[?#](?:.*&)?(?:access_token|error)=/;

/** The route that the router opens for a link from outside; the empty one opens nothing. */
export function redirectSystemPath({ path: named, initial }: IncomingLink): string {
  const path = initial ? (chooseLaunchLink(named) ?? '/') : named;
  if (initial && BARE_ADDRESS.test(path) && startsAtHome()) return HOME_ROUTE.pathname;
  // The first screen knows where the shopper was. After a reload the link from before it comes again.
  if (initial && (BARE_ADDRESS.test(path) || isJsReloadLaunch())) return '/';
  const route = resolveSystemPath({ path, initial });
  // A session closes the sheet that waits for it, which then takes the shopper on.
  if (route && !CARRIES_SESSION.test(path)) askOverlaysToGiveWay();
  if (route && !isRootModalHref(route)) askModalPagesToGiveWay();
  return deferRootModalOnColdStart(route, initial);
}

function resolveSystemPath({ path: link, initial }: IncomingLink): string {
  try {
    if (!initial && SIGN_IN_ANSWER.test(link)) return '';
    if (isMetaCppUrl(link)) return HOME_ROUTE.pathname;
    if (isKlaviyoTrackingLink(link)) {
      openKlaviyoTrackingLink(link);
      return HOME_ROUTE.pathname;
    }
    // The attribution service opens its own links.
    if (holdsHost(link, ONELINK_DOMAINS)) return '';
    if (link.startsWith('korvanta:')) return handleKorvantaScheme(link);
    if (!holdsHost(link, KORVANTA_DOMAINS)) {
      return link === '' || link === '/' ? HOME_ROUTE.pathname : safeLinkRoute(link);
    }
    const route = mapWebRouteToNative(link);
    if (isOnlyOnWeb(link)) {
      openOnWeb(link, route);
      return initial ? HOME_ROUTE.pathname : '';
    }
    const market = marketForKorvantaUrl(link);
    return !market || openLinkInNativeMarketplace(market, route) ? route : HOME_ROUTE.pathname;
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error performing on deep linking:', error);
    reportLostLink({ path: link, initial }, error);
    return '/';
  }
}

/** The phone has given us an address of the web site that the app has no screen for. */
function openOnWeb(link: string, route: string): void {
  NavigationState.runWhenReady(() => {
    // Without a browser the app says that it has no such page.
    openOutside(link).catch(() => router.navigate(route as Href));
  });
}

/** The short link is answered with the home tab; the app moves on once it is known where the link leads. */
function openKlaviyoTrackingLink(link: string): void {
  const options = { context: LOG_CONTEXTS.NAVIGATION };
  const releasePrompts = holdPrompts('link');
  resolveKlaviyoTrackingLink(link)
    .finally(releasePrompts)
    .then(
      (destination) => {
        if (!destination)
          return logger.warn(options, '[DeepLink] Klaviyo link did not resolve:', redactIncomingLink(link));
        const route = redirectSystemPath({ path: destination, initial: false });
        // An attribution link has no route of its own: the screen stays as it is.
        if (route) NavigationState.runWhenReady(() => router.navigate(route as Href));
      },
      (error) => logger.warn(options, '[DeepLink] Klaviyo link resolution failed:', error),
    );
}

function reportLostLink({ path: link, initial }: IncomingLink, error: unknown): void {
  reportLinkFailure(link, error, {
    extra: {
      is_initial_launch: initial,
      is_onelink: holdsHost(link, ONELINK_DOMAINS),
      is_korvanta_scheme: link.startsWith('korvanta:'),
      is_korvanta_domain: holdsHost(link, KORVANTA_DOMAINS),
      ...(error instanceof Error && { error_stack: error.stack?.slice(0, 500) }),
    },
    tags: {
      deep_link_type: 'native_intent',
      error_location: 'redirectSystemPath',
      is_initial: String(initial),
    },
  });
}
