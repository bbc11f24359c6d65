import { getEnv } from './getEnv';
import { WEB_HOST } from './serviceAddresses';

export const INSTAGRAM_HANDLE = getEnv(['NEXT_PUBLIC_INSTAGRAM_HANDLE', 'INSTAGRAM_HANDLE'], 'korvantaapp');
export const TIKTOK_HANDLE = getEnv(['NEXT_PUBLIC_TIKTOK_HANDLE', 'TIKTOK_HANDLE'], 'korvantaapp');

export const TRUSTPILOT_URL = `https://www.trustpilot.com/review/${WEB_HOST}`;

export const APP_DOWNLOAD_COUNT = '8M+';
export const APP_STORE_RATING = '4.9';
export const APP_STORE_RATING_COUNT = '90K+';

/** The brand's two oranges, in the order of a gradient. */
export const KR_ORANGE_GRADIENT = ['#e5541a', '#ff6523'] as const;

export const FEATURE_FLAGS = {
  ENABLE_NEW_FILTER_UI: getEnv(['ENABLE_NEW_FILTER_UI'], 'false') === 'true',
} as const;
