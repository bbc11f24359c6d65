import { trackingService } from '@/lib/attribution/TrackingService';
import { storage } from '@/lib/storage';
import { getCurrentUserId } from '@/lib/supabase';

const ANONYMOUS_ID_KEY = 'korvanta_anonymous_id';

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

export type PrincipalHeaders = { 'X-User-Id': string } | { 'X-Anonymous-Id': string };

/** Tells the deal backend who sees deals and acts on them. */
export async function getSeenPrincipalHeaders(): Promise<PrincipalHeaders> {
  const userId = await getCurrentUserId();
  return userId ? { 'X-User-Id': userId } : { 'X-Anonymous-Id': await getOrCreateNativeAnonymousId() };
}
