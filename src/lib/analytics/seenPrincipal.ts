import { trackingService } from '@/lib/attribution/TrackingService';
import { completesWithin } from '@/lib/completesWithin';
import { storage } from '@/lib/storage';

import { readBackendSession } from './backendSession';

const ANONYMOUS_ID_KEY = 'korvanta_anonymous_id';
/** Lists of deals wait for it. */
const SESSION_WAIT_MS = 1000;

let ownId: Promise<string> | undefined;

async function readOrCreateOwnId(): Promise<string> {
  const stored = await storage.getItem(ANONYMOUS_ID_KEY);
  if (stored) return stored;
  const created = `anon_${Date.now()}_${Math.random().toString(36).slice(2)}`;
  // A device that cannot write keeps the id for as long as the app runs.
  await storage.setItem(ANONYMOUS_ID_KEY, created).catch(() => {});
  return created;
}

/** The id of a shopper who is not signed in: the one that analytics knows them by, else one of the device. */
export async function getOrCreateNativeAnonymousId(): Promise<string> {
  return trackingService.getPostHogUserId() ?? (ownId ??= readOrCreateOwnId());
}

type PrincipalHeaders = { 'X-User-Id': string } | { 'X-Anonymous-Id': string };

/**
 * Tells the deal backend who sees deals and acts on them. It refuses a name without a token, so while the
 * sign-in server is silent the shopper goes by the device.
 */
export async function getSeenPrincipalHeaders(): Promise<PrincipalHeaders> {
  const session = readBackendSession();
  const userId = (await completesWithin(session, SESSION_WAIT_MS)) && (await session)?.userId;
  return userId ? { 'X-User-Id': userId } : { 'X-Anonymous-Id': await getOrCreateNativeAnonymousId() };
}
