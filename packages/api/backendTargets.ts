import {
  API_GATEWAY_URL,
  BLUE_VANDRELL_URL,
  DEALS_API_BASE_URL,
  getEnv,
  GREEN_VANDRELL_URL,
  NEWEST_VANDRELL_URL,
  PREVIEW_BACKEND_URL_TEMPLATE,
  STAGING_VANDRELL_URL,
} from '@korvanta/constants';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { isDevelopment } from './build';

export interface BackendUrls {
  primaryUrl: string;
  fallbackUrl: string;
}

export interface BackendTarget extends BackendUrls {
  /** Shown to admins, like the description. */
  label: string;
  description: string;
}

export type BackendUrlVariant = 'api' | 'newest' | 'staging' | 'blue' | 'green';

const CANARY =
  'Canary backend running unreleased changes. Expect instability; use only to verify a specific in-flight change.';

/** The named backends that an admin, a feature flag or the build can choose between, in display order. */
export const BACKEND_URL_MAP: Readonly<Record<BackendUrlVariant, BackendTarget>> = {
  api: {
    label: 'API Gateway',
    primaryUrl: API_GATEWAY_URL,
    fallbackUrl: NEWEST_VANDRELL_URL,
    description:
      'Default production target. Routes through the unified gateway. Pick this unless you have a reason not to.',
  },
  newest: {
    label: 'Newest Vandrell',
    primaryUrl: NEWEST_VANDRELL_URL,
    fallbackUrl: STAGING_VANDRELL_URL,
    description:
      'Legacy production vandrell host. Kept reachable for emergency rollback only; prefer the API Gateway.',
  },
  staging: {
    label: 'Staging Vandrell',
    primaryUrl: STAGING_VANDRELL_URL,
    fallbackUrl: STAGING_VANDRELL_URL,
    description:
      'Pre-production vandrell. Data and behavior may diverge from production; do not rely on it for QA of user-visible flows.',
  },
  blue: {
    label: 'Blue (Canary)',
    primaryUrl: BLUE_VANDRELL_URL,
    fallbackUrl: API_GATEWAY_URL,
    description: CANARY,
  },
  green: {
    label: 'Green (Canary)',
    primaryUrl: GREEN_VANDRELL_URL,
    fallbackUrl: API_GATEWAY_URL,
    description: CANARY,
  },
};

export const DEFAULT_BACKEND_URL_VARIANT: BackendUrlVariant = isDevelopment() ? 'staging' : 'newest';

export const isBackendUrlVariant = (value: unknown): value is BackendUrlVariant =>
  typeof value === 'string' && Object.keys(BACKEND_URL_MAP).includes(value);

/** The addresses of a target; anything that names none gives those of the default target. */
export function resolveBackendUrls(variant: unknown): BackendUrls {
  const { primaryUrl, fallbackUrl } =
    BACKEND_URL_MAP[isBackendUrlVariant(variant) ? variant : DEFAULT_BACKEND_URL_VARIANT];
  return { primaryUrl, fallbackUrl };
}

/** Where a client starts, until an admin or the flag moves it. */
export const PRIMARY_API_URL = DEALS_API_BASE_URL;
export const FALLBACK_API_URL = getEnv(
  ['NEXT_PUBLIC_DEALS_FALLBACK_URL'],
  BACKEND_URL_MAP[DEFAULT_BACKEND_URL_VARIANT].fallbackUrl,
);

/** Every pull request of the backend can run as a backend of its own. */
export const previewBackendUrl = (pullRequest: number | string): string =>
  PREVIEW_BACKEND_URL_TEMPLATE.replace('{number}', String(pullRequest));

const PREVIEW_BACKEND_URL = new RegExp(
  `^${PREVIEW_BACKEND_URL_TEMPLATE.replace(/[.*+?^$()|[\]\\]/g, '\\$&').replace('{number}', '([0-9]+)')}$`,
);

export const isPreviewBackendUrl = (url: string): boolean => PREVIEW_BACKEND_URL.test(url);

/** The preview backend that belongs to the pull request this build was made for. */
export function previewBackendUrlFromVercelEnv(): string | null {
  const pullRequest = getEnv(['NEXT_PUBLIC_VERCEL_GIT_PULL_REQUEST_ID'], '');
  const isPreview = getEnv(['NEXT_PUBLIC_VERCEL_ENV'], '') === 'preview';
  return isPreview && /^[0-9]+$/.test(pullRequest) ? previewBackendUrl(pullRequest) : null;
}

export const ALLOWED_BACKEND_URL_OPTIONS = Object.values(BACKEND_URL_MAP).map(
  ({ label, primaryUrl, description }) => ({ label, value: primaryUrl, description }),
);
export const ALLOWED_BACKEND_URLS: readonly string[] = ALLOWED_BACKEND_URL_OPTIONS.map(({ value }) => value);

/** The address that the build names for deals, when it is that of no target. */
export const customEnvApiUrl = (): string | null =>
  ALLOWED_BACKEND_URLS.includes(DEALS_API_BASE_URL) ? null : DEALS_API_BASE_URL;

export const isCustomEnvApiUrl = (): boolean => customEnvApiUrl() !== null;

export function envPreviewBackendPrNumber(): number | null {
  const pullRequest = PREVIEW_BACKEND_URL.exec(customEnvApiUrl() ?? '')?.[1];
  return pullRequest ? Number(pullRequest) : null;
}

export const isAllowedBackendUrl = (url: string): boolean =>
  ALLOWED_BACKEND_URLS.includes(url) ||
  isPreviewBackendUrl(url) ||
  (isDevelopment() && /^http:\/\/localhost:[0-9]+$/.test(url));

/** The override when it is allowed, else the build's own address. */
export function resolveBackendBaseUrl(override?: string): string {
  if (!override) return PRIMARY_API_URL;
  if (isAllowedBackendUrl(override)) return override;
  logger.warn(
    { context: LOG_CONTEXTS.API },
    `[backend] override "${override}" not in allowlist, using default`,
  );
  return PRIMARY_API_URL;
}
