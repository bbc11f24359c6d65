import { supabase } from '@/lib/supabase';
import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { WEB_API_BASE_URL } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

/** Asks the product's web API in the signed-in shopper's name. A body that is no record counts as none. */
export async function callWebApi(path: string, init?: RequestInit) {
  const token = (await supabase.auth.getSession()).data.session?.access_token;
  if (!token) throw new Error('Unauthorized');
  const url = WEB_API_BASE_URL.replace(/\/$/, '') + path;
  const headers = { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` };
  const guard = new TransferGuard(LONGEST_WAIT_MS);
  try {
    const reply = await guard.race(fetch(url, { ...init, headers, signal: guard.signal }));
    const body: unknown = await guard.race(reply.json().catch(() => null));
    return { ok: reply.ok, status: reply.status, body: isRecord(body) ? body : null };
  } finally {
    guard.release();
  }
}
