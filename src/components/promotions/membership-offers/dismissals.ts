import { appPreferencesMmkv, readJson } from '@/lib/storage';
import type { PromotionalPopup } from '@korvanta/popup-logic';
import { textsOf } from '@korvanta/utils/texts';

const keyOf = (userId: string) => `membership-offer-dismissals:${userId}`;

/** What each shopper has turned down since the app started. */
const inThisRun = new Map<string, string[]>();

const readDismissals = (userId: string): string[] => textsOf(readJson(appPreferencesMmkv, keyOf(userId)));

export const dismissedOffers = (userId: string): ReadonlySet<string> =>
  new Set([...readDismissals(userId), ...(inThisRun.get(userId) ?? [])]);

/** An offer that shows once is gone for good, any other until the next start. */
export function dismissOffer(userId: string, offer: PromotionalPopup): void {
  inThisRun.set(userId, [...(inThisRun.get(userId) ?? []), offer.id]);
  if (offer.display_frequency !== 'once') return;
  appPreferencesMmkv.set(keyOf(userId), JSON.stringify([...new Set(readDismissals(userId)).add(offer.id)]));
}
