import { create } from 'zustand';

import { clearAllDealCaches } from '@/lib/dealCaches';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { getCurrentRuntimeId } from '@/lib/navigation/launch';
import { mmkv } from '@/lib/storage';
import {
  apiClient,
  BACKEND_URL_MAP,
  type BackendUrlVariant,
  customEnvApiUrl,
  DEFAULT_BACKEND_URL_VARIANT,
  isBackendUrlVariant,
  isPreviewBackendUrl,
  resolveBackendUrls,
  STAGING_VANDRELL_URL,
} from '@korvanta/api';
import { STORAGE_KEYS_ADMIN } from '@korvanta/constants';

/** Stands before the address in the stored choice of a preview backend. */
export const PREVIEW_STORAGE_PREFIX = 'preview:';

const OVERRIDE_KEY = STORAGE_KEYS_ADMIN.BACKEND_ENVIRONMENT;
/** Holds the update that last dropped an admin's choice in favour of its build's address. */
const AUTO_SWITCH_KEY = 'backend_autoswitch_update';

interface BackendTargetState {
  /** The named backend in use, or the last one while another address is. */
  environment: BackendUrlVariant;
  /** The preview backend that an admin has chosen. */
  previewUrl: string | null;
  hasOverride: boolean;
}

interface BackendEnvironmentState extends BackendTargetState {
  /** The build's own address, when this start dropped an admin's choice for it. */
  autoSwitchedToBundleDefault: string | null;
  isInitialized: boolean;
  /** The next request goes to the new backend; the promise is for the old one's deals to be forgotten. */
  setEnvironment(variant: BackendUrlVariant): Promise<void>;
  setPreviewBackend(url: string): Promise<void>;
  /** Takes note of the backend that the flag has chosen. */
  syncFromFlag(variant: BackendUrlVariant): void;
  clearOverride(flagValue: unknown): Promise<void>;
  initialize(): void;
}

const apiLog = { context: LOG_CONTEXTS.API };

const currentUrl = () => apiClient.getConfig().primaryUrl;
const applyVariant = (variant: BackendUrlVariant) => apiClient.updateConfig(resolveBackendUrls(variant));
const applyAddress = (url: string) =>
  apiClient.updateConfig({ primaryUrl: url, fallbackUrl: STAGING_VANDRELL_URL });

async function forgetDeals(): Promise<void> {
  try {
    const { totalKeys } = await clearAllDealCaches();
    logger.log(apiLog, `[BackendEnvironment] Cleared ${totalKeys} cache keys`);
  } catch (error) {
    logger.error(apiLog, '[BackendEnvironment] Failed to clear caches:', error);
  }
}

/**
 * Drops the choice that an admin made before this update, when the build names a backend of its own. One
 * made since then stays until the next update.
 */
function dropStaleOverride(): string | null {
  const bundleUrl = customEnvApiUrl();
  const updateId = getCurrentRuntimeId();
  const isStale = bundleUrl && mmkv.getString(OVERRIDE_KEY) && mmkv.getString(AUTO_SWITCH_KEY) !== updateId;
  if (!isStale) return null;
  mmkv.remove(OVERRIDE_KEY);
  mmkv.set(AUTO_SWITCH_KEY, updateId);
  logger.log(apiLog, `[Backend] cleared a stale override, bundle default is ${bundleUrl}`);
  return bundleUrl;
}

/** Points the client at the backend that an admin chose, else at the one it was built for. */
function applyStoredTarget(): Partial<BackendTargetState> {
  const stored = mmkv.getString(OVERRIDE_KEY);
  if (stored?.startsWith(PREVIEW_STORAGE_PREFIX)) {
    const previewUrl = stored.slice(PREVIEW_STORAGE_PREFIX.length);
    if (isPreviewBackendUrl(previewUrl)) {
      applyAddress(previewUrl);
      return { previewUrl, hasOverride: true };
    }
    mmkv.remove(OVERRIDE_KEY);
  }
  if (isBackendUrlVariant(stored)) {
    applyVariant(stored);
    return { environment: stored, hasOverride: true };
  }
  const variants = Object.keys(BACKEND_URL_MAP) as BackendUrlVariant[];
  const builtFor = variants.find((variant) => BACKEND_URL_MAP[variant].primaryUrl === currentUrl());
  if (builtFor) applyVariant(builtFor);
  return { environment: builtFor ?? DEFAULT_BACKEND_URL_VARIANT, hasOverride: false };
}

/** Which backend the app talks to: an admin's choice, else the build's own address, else the flag's. */
export const useBackendEnvironmentStore = create<BackendEnvironmentState>()((set, get) => ({
  environment: DEFAULT_BACKEND_URL_VARIANT,
  previewUrl: null,
  autoSwitchedToBundleDefault: null,
  isInitialized: false,
  hasOverride: false,

  async setEnvironment(variant) {
    const [from, to] = [currentUrl(), resolveBackendUrls(variant).primaryUrl];
    const { environment } = get();
    const isChange = environment !== variant || from !== to;
    set({ environment: variant, previewUrl: null, hasOverride: true });
    mmkv.set(OVERRIDE_KEY, variant);
    applyVariant(variant);
    if (!isChange) return;
    logger.log(apiLog, `[BackendEnvironment] Switching from ${environment} (${from}) to ${variant} (${to})`);
    await forgetDeals();
  },

  async setPreviewBackend(url) {
    if (!isPreviewBackendUrl(url)) {
      logger.warn(apiLog, `[BackendEnvironment] rejected non-preview URL: ${url}`);
      return;
    }
    const isChange = currentUrl() !== url;
    set({ previewUrl: url, hasOverride: true });
    mmkv.set(OVERRIDE_KEY, PREVIEW_STORAGE_PREFIX + url);
    applyAddress(url);
    if (!isChange) return;
    logger.log(apiLog, `[BackendEnvironment] Switching to PR preview backend ${url}`);
    await forgetDeals();
  },

  syncFromFlag(variant) {
    const { environment, hasOverride } = get();
    if (!hasOverride && environment !== variant) set({ environment: variant });
  },

  async clearOverride(flagValue) {
    const { hasOverride } = get();
    mmkv.remove(OVERRIDE_KEY);
    const bundleUrl = customEnvApiUrl();
    const environment =
      !bundleUrl && isBackendUrlVariant(flagValue) ? flagValue : DEFAULT_BACKEND_URL_VARIANT;
    if (bundleUrl) {
      applyAddress(bundleUrl);
      logger.log(apiLog, `[Backend] override cleared, restored bundle env URL ${bundleUrl}`);
    } else {
      applyVariant(environment);
      logger.log(apiLog, '[Backend] override cleared, following flag', environment);
    }
    set({ environment, previewUrl: null, hasOverride: false });
    if (hasOverride) await forgetDeals();
  },

  initialize() {
    const autoSwitchedToBundleDefault = dropStaleOverride();
    const target = applyStoredTarget();
    set({ ...target, autoSwitchedToBundleDefault, isInitialized: true });
    logger.log(apiLog, `[BackendEnvironment] ${target.environment ?? 'preview'} at ${currentUrl()}`);
  },
}));

/** Called once, when the app's code loads and before anything asks the backend. */
export const initializeBackendEnvironment = (): void => useBackendEnvironmentStore.getState().initialize();

export const useBackendEnvironment = (): BackendUrlVariant =>
  useBackendEnvironmentStore((state) => state.environment);

export const useIsStaging = (): boolean => useBackendEnvironment() === 'staging';
