import { useMembershipPlacementStore } from '@/stores/membership-placement-store';
import { type MembershipPlacementName, selectMembershipPlacement } from '@korvanta/interstitials/membership';

import { useAuth } from './useAuth';
import { useHasPassed } from './useHasPassed';

/** The offers while they last, and whose turn it is: nobody's until the session is known. */
export function useMembershipDelivery() {
  const { user, loading } = useAuth();
  const delivery = useMembershipPlacementStore((state) => state.delivery);
  const dismissed = useMembershipPlacementStore((state) => state.dismissed);
  const hasExpired = useHasPassed(delivery?.expiresAt);
  return { delivery: hasExpired ? null : delivery, dismissed, accountId: loading ? undefined : user?.id };
}

export function useMembershipPlacement(name: MembershipPlacementName) {
  const { delivery, accountId, dismissed } = useMembershipDelivery();
  return selectMembershipPlacement(delivery, accountId, name, dismissed);
}
