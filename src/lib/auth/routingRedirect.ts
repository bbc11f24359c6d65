import type { User } from '@supabase/supabase-js';

import { getPathname } from '@/lib/navigation/restorableHref';
import { safeLinkRoute } from '@/lib/navigation/routableHref';

export const EMAIL_QUESTION_PATH = '/(auth)/email-preference';

/** Screens on which the shopper stays after signing in. */
const SETTLED_SCREENS = ['deal', 'search', 'search-landing', 'giveaway', 'giveaway-code'];

export interface RoutingInputs {
  isReady: boolean;
  segments: readonly string[];
  hasSession: boolean;
  shouldCollectEmailPreference: boolean;
  next?: unknown;
  pendingNext?: unknown;
  /** Where the shopper is; they come back here when nothing else was wanted. */
  place?: string | null;
}

export const hasAnsweredEmailQuestion = (user: User): boolean =>
  (user.user_metadata?.subscribed_to_emails ?? null) !== null;

/** The value if it is a path inside the app, without what the router would stumble over. */
export const getSafeNextPath = (value: unknown): string | null =>
  typeof value === 'string' && getPathname(value) ? safeLinkRoute(value) : null;

/** Where a shopper's sign-in state sends them from here; null to stay. Who is signed out always stays. */
export function getRootRoutingRedirect(inputs: RoutingInputs): string | null {
  const [first = '', second] = inputs.segments;
  if (!inputs.isReady || !inputs.hasSession) return null;
  // The link of a reset mail works once: nothing may come between it and the new password.
  if (first === '(profile)' && second === 'reset-password') return null;

  const pending = getSafeNextPath(inputs.pendingNext);
  const continuation = getSafeNextPath(inputs.next) ?? pending;
  if (inputs.shouldCollectEmailPreference) {
    if (second === 'email-preference') return null;
    const afterwards = continuation ?? inputs.place;
    return afterwards ? `${EMAIL_QUESTION_PATH}?next=${encodeURIComponent(afterwards)}` : EMAIL_QUESTION_PATH;
  }
  if (first === '(auth)') return continuation ?? '/(tabs)/home';
  return SETTLED_SCREENS.includes(first) ? null : pending;
}
