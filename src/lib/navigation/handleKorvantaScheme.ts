import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { redactIncomingLink } from '@/lib/redactLink';
import { requestRevylOnboardingSkipSync } from '@/lib/revyl/onboardingSkip';
import { requestRevylTabBurst } from '@/lib/revyl/tabBurst';
import { parseRevylAuthBypassUrl, parseRevylTabBurstQuery, planRevylTabBurst } from '@/lib/revyl/testHooks';

import { buildDealRoute, dealIdInPath } from './linkRoutes';
import { mapLinkPath } from './mapWebRouteToNative';
import { reportLinkFailure } from './reportLinkFailure';
import { parseKorvantaSchemeUrl } from './retailerDeepLinkRoutes';
import { safeLinkRoute } from './routableHref';
import { HOME_ROUTE } from './typedInternalRoutes';

/** The route of a link of the app's own scheme; the home tab when it cannot be read. */
export function handleKorvantaScheme(link: string): string {
  try {
    // Nobody is ever signed in by a link that names a test account.
    if (parseRevylAuthBypassUrl(link, false).status !== 'ignored') return HOME_ROUTE.pathname;
    const { pathname, search, searchParams } = parseKorvantaSchemeUrl(link);
    return safeLinkRoute(testRunRoute(pathname, search, searchParams) ?? routeFor(pathname, search));
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.UI }, '[DeepLink] Error parsing korvanta:// URL:', error);
    reportUnreadableLink(link, error);
    return HOME_ROUTE.pathname;
  }
}

function routeFor(path: string, search: string): string {
  if (path.startsWith('/deal/') && new URLSearchParams(search).has('dealHash')) {
    return buildDealRoute(dealIdInPath(path), search);
  }
  return mapLinkPath(path, search) ?? (path === '/' ? HOME_ROUTE.pathname : path + search);
}

/** Links by which a test run steers the app; each also keeps the tutorial away. */
function testRunRoute(path: string, search: string, query: URLSearchParams): string | undefined {
  if (!['/revyl-skip-onboarding', '/revyl-ota-proof', '/revyl-tab-burst'].includes(path)) return undefined;
  requestRevylOnboardingSkipSync();
  if (path === '/revyl-skip-onboarding') return path;
  if (path === '/revyl-ota-proof') return path + search;
  requestRevylTabBurst(
    planRevylTabBurst(parseRevylTabBurstQuery(query.get('taps'), query.get('intervalMs'))),
  );
  return HOME_ROUTE.pathname;
}

function reportUnreadableLink(link: string, error: unknown): void {
  const shown = redactIncomingLink(link);
  reportLinkFailure(link, error, {
    extra: {
      normalized_path: shown === link ? link.replace(/^korvanta:\/*/, '') : shown,
      contains_deal: /deal|dp/.test(link),
    },
    tags: { deep_link_type: 'korvanta_scheme', error_location: 'handleKorvantaScheme' },
  });
}
