import { PUSH_TOKEN_KEY, registerForPushNotificationsAsync } from '@/lib/notifications/pushToken';
import { collectPushes, PUSH_TOKEN_PREFIX } from '@/lib/platform/pushService';
import { storage } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { WEB_API_BASE_URL } from '@korvanta/constants';
import { getMarketplaceCapabilities, type Market } from '@korvanta/marketplace';
import { isRecord } from '@korvanta/utils/isRecord';

import type { DealRow } from './testNotifications';

/** Has the real pipeline send a push about a deal to this device alone. Gives the job's id. */
export async function sendTestPush(deal: DealRow, market: Market): Promise<unknown> {
  const accessToken = (await supabase.auth.getSession()).data.session?.access_token;
  if (!accessToken) throw new Error('Not signed in');

  const { marketplace_id, currency, features } = getMarketplaceCapabilities(market);
  const token =
    (await storage.getItem(PUSH_TOKEN_KEY)) ??
    (await registerForPushNotificationsAsync(features.push ? marketplace_id : undefined));
  if (!token?.startsWith(`${PUSH_TOKEN_PREFIX}[`))
    throw new Error('This device has no push token. Allow notifications and try again.');

  const reply = await fetch(`${WEB_API_BASE_URL.replace(/\/$/, '')}/api/admin/send-notification`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${accessToken}` },
    body: JSON.stringify({
      deal_hash: deal.hash,
      image: deal.image,
      title: `[TEST] ${deal.title || 'Korvanta deal'}`,
      body: 'Admin full-flow test notification',
      deal_title: deal.title || undefined,
      audience: 'test',
      priority: 'all',
      marketplace_id,
      currency,
      tokens: [token],
    }),
  });
  const answer: unknown = await reply.json().catch(() => null);
  const { error, jobId } = isRecord(answer) ? answer : ({} as Record<string, unknown>);
  if (!reply.ok) throw new Error(typeof error === 'string' ? error : `Send failed (HTTP ${reply.status})`);
  void collectPushes(token);
  return jobId;
}
