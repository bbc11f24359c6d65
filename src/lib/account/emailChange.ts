/*
 * Sends the steps of an e-mail change through callWebApi and turns whatever comes back into a
 * plain result. Both posts share postAccountEmail, which passes on a body it recognises and logs
 * the rest. A missing session, a timeout and a broken connection arrive as exceptions and end as a
 * result too.
 */
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { isEmailChangeErrorCode, type EmailChangeResult } from '@korvanta/account-email-change';

import { callWebApi } from './callWebApi';

/* The web API's calls for a new e-mail address. None of them fails. */

const API = { context: LOG_CONTEXTS.API };

/** The mail with the code exists in these languages. */
type MailLocale = 'en' | 'es';

const call = (action: string, init?: RequestInit) => callWebApi(`/api/account/email/${action}`, init);

async function postAccountEmail(action: 'request' | 'confirm', sent: object): Promise<EmailChangeResult> {
  try {
    const { ok, status, body } = await call(action, { method: 'POST', body: JSON.stringify(sent) });
    // A success counts only with an ok status, so a 500 that says success is refused. A refusal
    // counts at any status, provided its code is a known one.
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
    // Only a literal true from an ok reply asks for the password; a failed call answers false as
    // well.
    return { requiresPassword: ok && body?.requiresPassword === true };
  } catch (error) {
    logger.error(API, 'Account email requirements failed', error);
    return { requiresPassword: false };
  }
}
