import { useEffect, useState } from 'react';
import { useLocale, useTranslations } from 'use-intl';

import { useAnalytics } from '@/hooks/useAnalytics';
import { useUserProfile } from '@/hooks/useUserProfile';
import {
  confirmEmailChange,
  getEmailChangeRequirements,
  requestEmailChange,
} from '@/lib/account/emailChange';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';
import {
  EMAIL_CHANGE_CODE_LENGTH,
  EMAIL_CHANGE_RESEND_COOLDOWN_SECONDS,
  emailChangeErrorKey,
  isTerminalConfirmEmailChangeError,
  type EmailChangeFailure,
} from '@korvanta/account-email-change';

import { emailChangeProblems } from '../formRules';
import { useAccountForm } from '../useAccountForm';

/** Counts by the clock: the shopper leaves for their mailbox, and timers stand still meanwhile. */
function useCountdown() {
  const [{ endsAt, now }, setTimes] = useState({ endsAt: 0, now: 0 });
  useEffect(() => {
    if (now >= endsAt) return;
    const timer = setTimeout(() => setTimes({ endsAt, now: Date.now() }), 1000);
    return () => clearTimeout(timer);
  }, [endsAt, now]);
  const start = (seconds: number) => {
    const from = Date.now();
    setTimes({ endsAt: from + seconds * 1000, now: from });
  };
  return [Math.max(0, Math.round((endsAt - now) / 1000)), start] as const;
}

export type EmailChange = ReturnType<typeof useEmailChange>;

/** The two steps to a new address: asking for a code, and entering it. */
export function useEmailChange(onChanged: () => void) {
  const t = useTranslations('components.account.emailForm');
  const locale = useLocale() === 'es' ? 'es' : 'en';
  const { track } = useAnalytics();
  const { profile, showSaved } = useUserProfile();
  const form = useAccountForm({ newEmail: '', password: '', code: '' });
  const [step, setStep] = useState<'request' | 'confirm'>('request');
  const [requiresPassword, setRequiresPassword] = useState(false);
  const [pendingEmail, setPendingEmail] = useState('');
  const [resendSeconds, startCountdown] = useCountdown();

  useEffect(() => {
    void getEmailChangeRequirements().then((answer) => answer.requiresPassword && setRequiresPassword(true));
  }, []);

  const alertError = (message: string) => showSystemAlert(t('alerts.errorTitle'), message);
  const inWords = ({ error, attemptsRemaining }: EmailChangeFailure) =>
    t(emailChangeErrorKey(error), { remaining: attemptsRemaining ?? 0 });
  const alertFailure = (context: string) => (failure: unknown) => {
    logger.error({ context: LOG_CONTEXTS.UI }, context, failure);
    alertError(t('error'));
  };

  function showRefusedRequest(failure: EmailChangeFailure) {
    const { error } = failure;
    void track('change_email_request_failed', { error });
    if (error === 'rate_limited') {
      startCountdown(failure.retryAfterSeconds ?? EMAIL_CHANGE_RESEND_COOLDOWN_SECONDS);
      if (pendingEmail) setStep('confirm');
      alertError(inWords(failure));
      return;
    }
    if (error === 'password_required') setRequiresPassword(true);
    const culprit = error.startsWith('password_') ? 'password' : 'newEmail';
    // A code that was asked for again: the fields of the request are out of sight.
    form.setMessages({ [step === 'confirm' ? 'code' : culprit]: inWords(failure) });
  }

  async function request() {
    const newEmail = form.entries.newEmail.trim();
    const password = requiresPassword ? form.entries.password : undefined;
    const result = await requestEmailChange({ newEmail, password, locale });
    if (!result.success) return showRefusedRequest(result);
    setPendingEmail(result.newEmail ?? newEmail);
    startCountdown(EMAIL_CHANGE_RESEND_COOLDOWN_SECONDS);
    form.enter('code', '');
    setStep('confirm');
  }

  function showRefusedCode(failure: EmailChangeFailure) {
    void track('change_email_failed', { error: failure.error });
    if (!isTerminalConfirmEmailChangeError(failure.error))
      return form.setMessages({ code: inWords(failure) });
    setPendingEmail('');
    form.enter('code', '');
    setStep('request');
    alertError(inWords(failure));
  }

  async function submitCode() {
    const result = await confirmEmailChange({ code: form.entries.code, locale });
    if (!result.success) return showRefusedCode(result);
    await supabase.auth.refreshSession();
    showSaved({ email: result.newEmail ?? pendingEmail });
    void track('change_email_success');
    showSystemAlert(t('alerts.successTitle'), t('success'));
    onChanged();
  }

  return {
    form,
    step,
    currentEmail: profile?.email ?? '',
    pendingEmail,
    requiresPassword,
    resendSeconds,
    sendCode() {
      if (!form.passes(emailChangeProblems(form.entries, requiresPassword), (key) => t(`validation.${key}`)))
        return;
      void form.run(request, alertFailure('Error requesting email change:'));
    },
    enterCode: (text: string) =>
      form.enter('code', text.replace(/\D/g, '').slice(0, EMAIL_CHANGE_CODE_LENGTH)),
    confirm() {
      const isWhole = form.entries.code.length === EMAIL_CHANGE_CODE_LENGTH;
      form.setMessages(isWhole ? {} : { code: t('validation.codeRequired') });
      if (isWhole) void form.run(submitCode, alertFailure('Error confirming email change:'));
    },
    goBack() {
      form.setMessages({});
      setStep('request');
    },
  };
}
