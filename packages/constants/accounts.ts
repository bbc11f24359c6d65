import { getEnv } from './getEnv';

/**
 * Keys of the product's accounts with the services it uses. The build supplies them; where one is empty the
 * service stays silent. The development backend takes the stand-ins given here.
 */
export const SUPABASE_ANON_KEY = getEnv(['NEXT_PUBLIC_SUPABASE_ANON_KEY'], 'development-anon-key');
export const POSTHOG_API_KEY = getEnv(['NEXT_PUBLIC_POSTHOG_API_KEY'], '');
export const SENTRY_DSN = getEnv(['NEXT_PUBLIC_SENTRY_DSN'], '');
export const SENTRY_ORGANIZATION = getEnv(['NEXT_PUBLIC_SENTRY_ORGANIZATION'], 'brimfen');
export const SENTRY_SEND_DEFAULT_PII = getEnv(['NEXT_PUBLIC_SENTRY_SEND_DEFAULT_PII'], 'false') === 'true';
export const CLARITY_API_KEY = getEnv(['NEXT_PUBLIC_CLARITY_API_KEY'], '');

/** The number of the app in Apple's store, by which the advertising services know it on iOS. */
export const APPLE_APP_ID = getEnv(['NEXT_PUBLIC_APPLE_APP_ID'], '');
export const APPSFLYER_DEV_KEY = getEnv(['NEXT_PUBLIC_APPSFLYER_DEV_KEY'], '');
export const TIKTOK_APP_ID = getEnv(['NEXT_PUBLIC_TIKTOK_APP_ID'], '');
export const TIKTOK_CLIENT_KEY = getEnv(['NEXT_PUBLIC_TIKTOK_CLIENT_KEY'], '');
export const META_APP_ID = getEnv(['NEXT_PUBLIC_META_APP_ID'], '');
export const META_CLIENT_TOKEN = getEnv(['NEXT_PUBLIC_META_CLIENT_TOKEN'], '');
export const FIREBASE_APP_ID = getEnv(['NEXT_PUBLIC_FIREBASE_APP_ID'], '');

export const DEFAULT_CRISP_WEBSITE_ID = '00000000-0000-0000-0000-000000000000';
export const CRISP_WEBSITE_ID = getEnv(
  ['NEXT_PUBLIC_CRISP_WEBSITE_ID', 'CRISP_WEBSITE_ID'],
  DEFAULT_CRISP_WEBSITE_ID,
);

export const BRIMFEN_PUBLIC_API_KEY = getEnv(
  ['NEXT_PUBLIC_BRIMFEN_PUBLIC_API_KEY', 'BRIMFEN_PUBLIC_API_KEY'],
  '',
);
export const BRIMFEN_USER_ID = getEnv(['NEXT_PUBLIC_BRIMFEN_USER_ID', 'BRIMFEN_USER_ID'], '');
export const COMMISSION_QUERY_DEFAULTS: Readonly<{ showCommissionAndCC: true; epcUserId?: string }> = {
  showCommissionAndCC: true,
  ...(BRIMFEN_USER_ID && { epcUserId: BRIMFEN_USER_ID }),
};
