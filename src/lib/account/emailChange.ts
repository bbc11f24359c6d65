import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { supabase } from '@/lib/supabase';
import { isEmailChangeErrorCode, type EmailChangeResult } from '@korvanta/account-email-change';
import { LONGEST_WAIT_MS, TransferGuard } from '@korvanta/api/TransferGuard';
import { WEB_API_BASE_URL } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

/* The web API's calls for a new e-mail address. None of them fails. */

const API = { context: LOG_CONTEXTS.API };

/** The mail with the code exists in these languages. */
export type MailLocale = 'en' | 'es';

async function getAuthHeaders(): Promise<Record<string, string>> {
  const token = (await supabase.auth.getSession()).data.session?.access_token;
  if (!token) throw new Error('Unauthorized');
  return { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` };
}

async function call(action: string, init?: RequestInit) {
  const url = `${WEB_API_BASE_URL.replace(/\/$/, '')}/api/account/email/${action}`;
  const headers = await getAuthHeaders();
  const guard = new TransferGuard(LONGEST_WAIT_MS);
  try {
    const reply = await guard.race(fetch(url, { ...init, headers, signal: guard.signal }));
    const body: unknown = await guard.race(reply.json().catch(() => null));
    return { ok: reply.ok, status: reply.status, body: isRecord(body) ? body : null };
  } finally {
    guard.release();
  }
}

async function postAccountEmail(action: 'request' | 'confirm', sent: object): Promise<EmailChangeResult> {
  try {
    const { ok, status, body } = await call(action, { method: 'POST', body: JSON.stringify(sent) });
    const isKnown =
      body?.success === true ? ok : body?.success === false && isEmailChangeErrorCode(body.error);
    if (isKnown) return body as EmailChangeResult;
    logger.error(API, `Account email ${action} returned unexpected payload`, status, body);
  } catch (error) {
    logger.error(API, `Account email ${action} failed`, error);
  }
  return { success: false, error: 'update_failed' };
}

export const requestEmailChange = (body: { newEmail: string; password?: string; locale: MailLocale }) =>
  postAccountEmail('request', body);

export const confirmEmailChange = (body: { code: string; locale: MailLocale }) =>
  postAccountEmail('confirm', body);

export async function getEmailChangeRequirements(): Promise<{ requiresPassword: boolean }> {
  try {
    const { ok, body } = await call('requirements');
    return { requiresPassword: ok && body?.requiresPassword === true };
  } catch (error) {
    logger.error(API, 'Account email requirements failed', error);
    return { requiresPassword: false };
  }
}
