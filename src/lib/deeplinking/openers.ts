import { capturePostHogEvent } from '@/lib/analytics/postHogRegistry';
import { canOpenUrl, openUrl } from '@/lib/platform/openUrl';
import { openInAppBrowser } from '@/lib/platform/webBrowser';
import { BestBuyRedirectError, resolveBestBuyRedirect } from '@korvanta/api/redirects/bestBuy';
import { parseTrackedWalmartDestination, resolveWalmartRedirect } from '@korvanta/api/redirects/walmart';
import { errorText } from '@korvanta/utils/errorText';

/** Where the shopper went: the retailer's app, the browser within ours, or wherever the system took a tracked link. */
export type HandOffDestination = 'app' | 'browser' | 'system-browser';

export async function openInBrowser(url: string): Promise<'browser'> {
  await openInAppBrowser(url);
  return 'browser';
}

export async function openUrlWithFallback(appUrl: string, webUrl: string): Promise<'app' | 'browser'> {
  try {
    await openUrl(appUrl);
    return 'app';
  } catch {
    return openInBrowser(webUrl);
  }
}

/** The click id travels in the query: without it the purchase is not credited. */
const buildTrackedWalmartAppUrl = (itemId: string, destination: string): string =>
  `walmart://ip/${encodeURIComponent(itemId)}${parseTrackedWalmartDestination(destination).search}`;

/** Android hands the end of a redirect to the app by itself; on iOS the link is followed here. */
export async function openWalmartDealLink(
  itemId: string,
  trackedUrl: string,
  platform = 'android',
): Promise<HandOffDestination> {
  if (platform !== 'ios') {
    await openUrl(trackedUrl);
    return 'system-browser';
  }

  const startedAt = Date.now();
  const reportResolution = (outcome: { status: string; error?: string }) =>
    capturePostHogEvent('walmart_impact_silent_resolution', {
      resolver: 'in_app_redirects',
      ...outcome,
      duration_ms: Date.now() - startedAt,
      platform_os: platform,
    });
  const reportHandOff = (outcome: { status: string; error?: string }) =>
    capturePostHogEvent('walmart_impact_app_handoff', { ...outcome, platform_os: platform });

  let destination: string;
  let appUrl: string;
  try {
    destination = await resolveWalmartRedirect(trackedUrl);
    appUrl = buildTrackedWalmartAppUrl(itemId, destination);
    reportResolution({ status: 'resolved' });
  } catch (error) {
    reportResolution({ status: 'failed', error: errorText(error) });
    return openInBrowser(trackedUrl);
  }

  try {
    if (await canOpenUrl(appUrl)) {
      await openUrl(appUrl);
      reportHandOff({ status: 'opened_app' });
      return 'app';
    }
  } catch (error) {
    reportHandOff({ status: 'app_open_failed', error: errorText(error) });
  }
  // On iOS the browser answers only when it is closed.
  const arrival = openInBrowser(destination);
  reportHandOff({ status: 'browser_no_app' });
  return arrival;
}

export async function openBestBuyDealLink(
  trackedUrl: string,
  platform = 'android',
): Promise<'system-browser' | 'browser'> {
  const startedAt = Date.now();
  let webUrl = trackedUrl;
  try {
    const resolved = await resolveBestBuyRedirect(trackedUrl, platform === 'android' ? 'android' : 'ios');
    webUrl = resolved.webUrl;
    capturePostHogEvent('bestbuy_impact_resolution', {
      status: resolved.appUrl ? 'branch' : 'tracked_web',
      duration_ms: Date.now() - startedAt,
    });
    if (resolved.appUrl) {
      await openUrl(resolved.appUrl);
      capturePostHogEvent('bestbuy_impact_handoff', { status: 'os_accepted' });
      return 'system-browser';
    }
  } catch (error) {
    if (error instanceof BestBuyRedirectError) webUrl = error.resumeUrl;
    capturePostHogEvent('bestbuy_impact_handoff', { status: 'fallback' });
  }
  return openInBrowser(webUrl);
}
