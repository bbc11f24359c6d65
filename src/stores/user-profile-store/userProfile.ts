import type { User } from '@supabase/supabase-js';

import { asText, filledText, textsOf } from '@korvanta/utils/texts';

/** The signed-in shopper as the app shows them, and what they may do. */
export interface UserProfile {
  id: string;
  email: string;
  full_name: string;
  /** Null was never set; the empty text was removed by the shopper. */
  avatar_url: string | null;
  email_verified: boolean;
  subscribed_to_emails: boolean;
  created_at: string;
  updated_at: string;
  referral_code?: string;
  referral_code_version?: number;
  total_points: number;
  is_admin: boolean;
  is_influencer: boolean;
  can_access_ota: boolean;
  display_badges: string[];
  sms_phone_number: string | null;
  sms_marketing_consent: boolean;
  sms_subscription_status: string;
}

export type UserRow = { [Column in keyof UserProfile]?: UserProfile[Column] | null };

export interface ProfileSources {
  user: User;
  row: UserRow | null;
  avatarUrl: string | null;
  points: number | null;
  referral: { code: string; version: number | null } | null;
}

export const buildUserProfile = ({
  user,
  row,
  avatarUrl,
  points,
  referral,
}: ProfileSources): UserProfile => ({
  id: user.id,
  email: user.email ?? '',
  full_name: filledText(row?.full_name) ?? asText(user.user_metadata?.full_name) ?? '',
  avatar_url: asText(avatarUrl) ?? null,
  email_verified: Boolean(user.email_confirmed_at),
  subscribed_to_emails: user.user_metadata?.subscribed_to_emails ?? true,
  created_at: user.created_at,
  updated_at: user.updated_at ?? new Date().toISOString(),
  referral_code: asText(referral?.code)?.toUpperCase(),
  referral_code_version: referral?.version ?? undefined,
  total_points: Number(points) || 0,
  is_admin: row?.is_admin === true,
  is_influencer: row?.is_influencer === true,
  can_access_ota: row?.can_access_ota === true,
  display_badges: textsOf(row?.display_badges),
  sms_phone_number: asText(row?.sms_phone_number) ?? null,
  sms_marketing_consent: row?.sms_marketing_consent === true,
  sms_subscription_status: asText(row?.sms_subscription_status) ?? 'none',
});
