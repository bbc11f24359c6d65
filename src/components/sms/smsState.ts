/** Whether the number in the field is the one that was confirmed. */
export function isConfirmedSmsFormState(form: {
  subscriptionStatus: string;
  localPhoneNumber: string;
  savedPhoneNumber: string | null;
}): boolean {
  const saved = form.savedPhoneNumber?.trim();
  return form.subscriptionStatus === 'subscribed' && !!saved && form.localPhoneNumber.trim() === saved;
}

/** What the profile's row says of a shopper's number. */
export function getSmsProfilePreferenceKey(status: string, phoneNumber: string | null) {
  if (phoneNumber && status === 'pending_confirmation') return 'pending';
  return phoneNumber && status === 'subscribed' ? 'enabled' : 'description';
}

interface SmsStanding {
  posthog?: { identify(userId: string, properties: Record<string, string | boolean>): unknown } | null;
  userId?: string;
  consented: boolean;
  hasPhoneNumber: boolean;
  subscriptionStatus: string;
}

/** Tells product analytics where the shopper stands, never the number. */
export function syncSmsPostHogProperties({ posthog, userId, ...standing }: SmsStanding): void {
  if (!userId) return;
  posthog?.identify(userId, {
    sms_marketing_consent: standing.consented,
    sms_phone_number_present: standing.hasPhoneNumber,
    sms_subscription_status: standing.subscriptionStatus,
  });
}
