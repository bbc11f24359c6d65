import { useEffect } from 'react';

import { useAuth } from '@/hooks/useAuth';
import { useShoppingPreferences } from '@/hooks/useShoppingPreferences';
import { usePostHog } from '@/lib/analytics/PostHogContext';
import { logger } from '@/lib/logger';
import type { ShoppingPreferences } from '@/lib/preferences/shoppingPreferences';
import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import { membershipTraits } from './membership-offers/offerRules';

function identify(posthog: ProductAnalyticsClient, userId: string, preferences: ShoppingPreferences) {
  try {
    posthog.identify(userId, membershipTraits(preferences));
  } catch (error) {
    logger.warn('Membership analytics deferred', error);
  }
}

/** Tells product analytics what the shopper has said of their memberships, so that offers can be aimed. */
export function MembershipTraitsWatcher() {
  const posthog = usePostHog();
  const { user } = useAuth();
  const preferences = useShoppingPreferences(user);
  const userId = user?.id;
  useEffect(() => {
    if (posthog && userId) identify(posthog, userId, preferences);
  }, [posthog, userId, preferences]);
  return null;
}
