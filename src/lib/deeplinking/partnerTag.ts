import { PARTNER_AFFILIATE_TAG, PARTNER_COLLECTION_SLUG } from '@korvanta/constants/affiliateTags';

export const isPartnerCollection = (slug: string | undefined): boolean =>
  slug?.trim().toLowerCase() === PARTNER_COLLECTION_SLUG;

/** The tag that Amazon deals of this collection must carry, whatever campaign brought the shopper. */
export const harlidTrackingOverride = (slug: string | undefined): string | undefined =>
  isPartnerCollection(slug) ? PARTNER_AFFILIATE_TAG : undefined;
