import { WEB_API_BASE_URL } from '@korvanta/constants';
import {
  DEFAULT_MARKET,
  getMarketplaceCapabilities,
  type Market,
  MARKET_HEADER,
  marketplaceHeaders,
} from '@korvanta/marketplace';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { LONGEST_WAIT_MS, TransferGuard } from './TransferGuard';

/* The web API's calls about marketing mails. None of them fails: what went wrong is in `error`. */

interface NewsletterResult {
  success?: boolean;
  error?: string;
}

type Headers = Record<string, string>;

const refusal = (reply: Response, body: NewsletterResult | null): NewsletterResult => ({
  success: false,
  error: body?.error || `HTTP ${reply.status}`,
});

async function post(
  path: string,
  body: object,
  headers: Headers,
  read: (reply: Response) => Promise<NewsletterResult>,
  failure: string,
): Promise<NewsletterResult> {
  const guard = new TransferGuard(LONGEST_WAIT_MS);
  try {
    const reply = fetch(`${WEB_API_BASE_URL}/api${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
      signal: guard.signal,
    });
    return await guard.race(reply.then(read));
  } catch (error) {
    logger.error({ context: LOG_CONTEXTS.DEBUG }, failure, error);
    return { success: false, error: (error as Partial<Error> | null)?.message || 'Network error' };
  } finally {
    guard.release();
  }
}

async function readNewsletterReply(reply: Response): Promise<NewsletterResult> {
  const body = (await reply.json()) as NewsletterResult;
  return reply.ok ? body : refusal(reply, body);
}

const callNewsletter = (action: string, body: object, headers: Headers) =>
  post(`/beehiiv${action}`, body, headers, readNewsletterReply, `Beehiiv API call failed for ${action}:`);

const withMarket = (headers: Headers, market: Market): Headers =>
  getMarketplaceCapabilities(market).is_default ? headers : { ...headers, [MARKET_HEADER]: market };

interface Subscription {
  email: string;
  fullName: string;
  language: string;
  sendWelcomeEmail?: boolean;
  utmSource?: string;
  headers?: Headers;
  market?: Market;
}

export function subscribeToNewsletter(subscription: Subscription): Promise<NewsletterResult> {
  const { email, fullName, language, headers = {}, market = DEFAULT_MARKET } = subscription;
  const body = {
    email,
    full_name: fullName,
    language,
    utm_source: subscription.utmSource ?? 'korvanta_web',
    send_welcome_email: subscription.sendWelcomeEmail ?? false,
  };
  return callNewsletter('/subscribe', body, withMarket(headers, market));
}

export const unsubscribeFromNewsletter = (email: string, headers: Headers = {}): Promise<NewsletterResult> =>
  callNewsletter('/unsubscribe', { email }, headers);

export function updateNewsletterSubscription(
  email: string,
  subscribed: boolean,
  fullName: string,
  language: string,
  headers: Headers = {},
  market: Market = DEFAULT_MARKET,
): Promise<NewsletterResult> {
  const body = { email, subscribed, full_name: fullName, language };
  return callNewsletter('/update-subscription', body, withMarket(headers, market));
}

/** Asks for the mail that is sent after a "no" to marketing mails. */
export function requestOptOutFollowupEmail(
  headers: Headers,
  language: string,
  market: Market = DEFAULT_MARKET,
): Promise<NewsletterResult> {
  const read = async (reply: Response) =>
    reply.ok ? { success: true } : refusal(reply, await reply.json().catch(() => null));
  return post(
    '/email/opt-out-followup',
    { language },
    { ...headers, ...marketplaceHeaders(market) },
    read,
    'Opt-out follow-up email request failed:',
  );
}
