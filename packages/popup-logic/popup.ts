import { APP_STORE_URL } from '@korvanta/constants/serviceAddresses';
import { isRecord } from '@korvanta/utils/isRecord';
import { isTextList } from '@korvanta/utils/texts';

const TEXTS = [
  'body',
  'image_url',
  'cta_text',
  'cta_action',
  'cta_url',
  'android_store_url',
  'secondary_cta_text',
  'secondary_cta_action',
  'secondary_cta_url',
  'start_date',
  'end_date',
  'min_app_version_ios',
  'min_app_version_android',
  'mandatory_min_version_ios',
  'mandatory_min_version_android',
  'mandatory_title',
  'mandatory_body',
  'posthog_feature_flag',
] as const;

const SWITCHES = [
  'show_affiliate_disclosure',
  'is_active',
  'suggested_update_enabled',
  'mandatory_update_enabled',
  'is_mandatory',
] as const;

const REQUIRED_TEXTS = ['id', 'type', 'title', 'audience', 'display_frequency'] as const;

/** A row of `promotional_popups`: a message of the team, an update prompt, or a membership offer. */
export type PromotionalPopup = Record<(typeof REQUIRED_TEXTS)[number], string> &
  Partial<Record<(typeof TEXTS)[number], string | null>> &
  Partial<Record<(typeof SWITCHES)[number], boolean | null>> & {
    /** Its placements: "native", "native_profile", "web". */
    platforms: string[];
    test_user_ids?: string[] | null;
    membership_offer?: 'amazon_prime' | 'walmart_plus' | null;
  };

const isPopup = (row: unknown): row is PromotionalPopup =>
  isRecord(row) &&
  REQUIRED_TEXTS.every((field) => typeof row[field] === 'string') &&
  TEXTS.every((field) => typeof (row[field] ?? '') === 'string') &&
  SWITCHES.every((field) => typeof (row[field] ?? false) === 'boolean') &&
  isTextList(row.platforms) &&
  isTextList(row.test_user_ids ?? []) &&
  (!row.membership_offer ||
    row.membership_offer === 'amazon_prime' ||
    row.membership_offer === 'walmart_plus');

/** A row with a field of the wrong kind is left out. */
export const parsePopups = (rows: unknown): PromotionalPopup[] =>
  Array.isArray(rows) ? rows.filter(isPopup) : [];

/** Where the primary button leads. An update without an address of its own for iPhones is in Apple's store. */
export function primaryAddress(popup: PromotionalPopup, platform: string): string | null | undefined {
  if (platform === 'android' && popup.android_store_url) return popup.android_store_url;
  return popup.cta_url || (platform === 'ios' && popup.type === 'update' ? APP_STORE_URL : null);
}
