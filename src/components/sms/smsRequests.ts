import { callWebApi } from '@/lib/account/callWebApi';
import { LOG_CONTEXTS, logger } from '@/lib/logger';

export interface SmsRequestResult {
  phoneNumber?: string;
  subscriptionStatus?: string;
  /** A reply that succeeded may carry one too. */
  error?: string;
}

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** Never fails. */
async function post(
  path: string,
  sent: object | undefined,
  logLine: string,
  fallback: string,
): Promise<SmsRequestResult> {
  try {
    const { ok, status, body } = await callWebApi(path, { method: 'POST', body: JSON.stringify(sent) });
    const error = textOf(body?.error);
    if (!ok) throw new Error(error ?? `SMS request failed (${status})`);
    return {
      error,
      phoneNumber: textOf(body?.phoneNumber),
      subscriptionStatus: textOf(body?.subscriptionStatus),
    };
  } catch (failure) {
    logger.error({ context: LOG_CONTEXTS.API }, logLine, failure);
    return { error: (failure instanceof Error && failure.message) || fallback };
  }
}

export const updateSmsPhoneNumber = (body: { phoneNumber: string; consentToSmsMarketing: boolean }) =>
  post('/api/sms/phone-number', body, 'SMS update failed', 'Failed to save phone number');

export const syncSmsSubscriptionConfirmation = () =>
  post('/api/sms/confirmation', undefined, 'SMS confirmation failed', 'Failed to sync SMS confirmation');
