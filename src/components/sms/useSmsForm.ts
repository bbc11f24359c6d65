import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { useOneAtATime } from '@/hooks/useOneAtATime';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { logger } from '@/lib/logger';
import type { UserProfile } from '@/stores/user-profile-store';

import { syncSmsSubscriptionConfirmation, updateSmsPhoneNumber } from './smsRequests';
import { isConfirmedSmsFormState, syncSmsPostHogProperties } from './smsState';

export interface SmsFormProps {
  profile: UserProfile;
  showSaved: (changes: Partial<UserProfile>) => void;
}

const logFailure = (failure: unknown) => logger.error('The form of text messages failed:', failure);

export function useSmsForm({ profile, showSaved }: SmsFormProps) {
  const t = useTranslations('components.account.smsPhoneNumberForm');
  const posthog = usePostHog();
  const [phone, setPhone] = useState(profile.sms_phone_number ?? '');
  /** The one that the status speaks of, whatever is being typed. */
  const [givenPhone, setGivenPhone] = useState(phone);
  const [hasConsent, setHasConsent] = useState(profile.sms_marketing_consent === true);
  const [status, setStatus] = useState<string>(profile.sms_subscription_status ?? 'none');
  const [outcome, setOutcome] = useState<{ error?: string; notice?: string }>({});
  const saving = useOneAtATime();
  const refreshing = useOneAtATime();

  function succeed(number: string, subscriptionStatus: string, consented: boolean, notice: string) {
    setPhone(number);
    setGivenPhone(number);
    setStatus(subscriptionStatus);
    setOutcome({ notice });
    syncSmsPostHogProperties({
      posthog,
      userId: profile.id,
      consented,
      hasPhoneNumber: !!number,
      subscriptionStatus,
    });
    showSaved({
      sms_phone_number: number,
      sms_marketing_consent: consented,
      sms_subscription_status: subscriptionStatus,
    });
  }

  async function save() {
    if (!phone.trim()) return setOutcome({ error: t('validation.phoneRequired') });
    if (!hasConsent) return setOutcome({ error: t('validation.consentRequired') });
    setOutcome({});
    const reply = await updateSmsPhoneNumber({ phoneNumber: phone, consentToSmsMarketing: true });
    if (!reply.error) {
      return succeed(
        reply.phoneNumber ?? phone,
        reply.subscriptionStatus ?? 'pending_confirmation',
        true,
        t('success'),
      );
    }
    setOutcome({ error: reply.error });
    if (reply.subscriptionStatus) setStatus(reply.subscriptionStatus);
  }

  async function refresh() {
    setOutcome({});
    const { error, subscriptionStatus } = await syncSmsSubscriptionConfirmation();
    if (error) return setOutcome({ error });
    if (subscriptionStatus !== 'subscribed') return setOutcome({ notice: t('refreshPending') });
    return succeed(profile.sms_phone_number ?? givenPhone, 'subscribed', hasConsent, t('refreshConfirmed'));
  }

  const isWaiting = !!givenPhone && status === 'pending_confirmation';
  const isConfirmed = isConfirmedSmsFormState({
    subscriptionStatus: status,
    localPhoneNumber: phone,
    savedPhoneNumber: profile.sms_phone_number,
  });

  function describeStatus() {
    if (isWaiting) return t('pendingConfirmation', { phoneNumber: givenPhone });
    if (status === 'failed' || status === 'cleanup_failed') return t('failed');
    if (status === 'pending_submission') return t('pendingSubmission');
    return isConfirmed ? t('confirmed') : phone || t('description');
  }

  return {
    ...outcome,
    phone,
    setPhone,
    // Once it counts, only the reply "STOP" takes it back.
    hasConsent: hasConsent || isConfirmed,
    setHasConsent,
    statusLine: describeStatus(),
    isWaiting,
    isConfirmed,
    isSaving: saving.isBusy,
    isRefreshing: refreshing.isBusy,
    save: () => void saving.run(save, logFailure),
    refresh: () => void refreshing.run(refresh, logFailure),
  };
}
