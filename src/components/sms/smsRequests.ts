import { callWebApi } from '@/lib/account/callWebApi';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { filledText } from '@korvanta/utils/texts';

export interface SmsRequestResult {
  phoneNumber?: string;
  subscriptionStatus?: string;
  /** A reply that succeeded may carry one too. */
  error?: string;
}

/** Never fails. */
async function post(
  path: string,
  sent: object | undefined,
  logLine: string,
  fallback: string,
): Promise<SmsRequestResult> {
  try {
    const { ok, status, body } = await callWebApi(path, { method: 'POST', body: JSON.stringify(sent) });
    const error = filledText(body?.error);
    if (!ok) {
      logger.error({ context: LOG_CONTEXTS.API }, logLine, status, error);
      return { error: error ?? fallback };
    }
    return {
      error,
      phoneNumber: filledText(body?.phoneNumber),
      subscriptionStatus: filledText(body?.subscriptionStatus),
    };
  } catch (failure) {
    logger.error({ context: LOG_CONTEXTS.API }, logLine, failure);
    return { error: fallback };
  }
}

export const updateSmsPhoneNumber = (body: { phoneNumber: string; consentToSmsMarketing: boolean }) =>
  post('/api/sms/phone-number', body, 'SMS update failed', 'Failed to save phone number');

export const syncSmsSubscriptionConfirmation = () =>
  post('/api/sms/confirmation', undefined, 'SMS confirmation failed', 'Failed to sync SMS confirmation');
