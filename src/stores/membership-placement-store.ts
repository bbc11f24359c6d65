import { create } from 'zustand';

import { type MembershipDelivery, membershipOfferKey } from '@korvanta/interstitials/membership';

interface MembershipPlacementState {
  delivery: MembershipDelivery | null;
  dismissed: readonly string[];
  setDelivery(delivery: MembershipDelivery | null): void;
  dismiss(accountId: string, offerId: string): void;
}

/** The membership offers of one account, and those that were closed since the app started. */
export const useMembershipPlacementStore = create<MembershipPlacementState>()((set, get) => ({
  delivery: null,
  dismissed: [],
  setDelivery: (delivery) => set({ delivery }),
  dismiss(accountId, offerId) {
    const key = membershipOfferKey(accountId, offerId);
    if (!get().dismissed.includes(key)) set({ dismissed: [...get().dismissed, key] });
  },
}));
