import type { KeyValueStore } from '@/lib/platform/createKeyValueStore';
import { getEnv } from '@korvanta/constants';
import { clamp } from '@korvanta/utils/clamp';

/** The bundle embedded in this native build may be told to prove that an update arrives and runs. */
export const REVYL_OTA_SHELL_MARKER_KEY = 'revyl_ota_e2e_shell';
export const REVYL_OTA_CHANNEL_OVERRIDE_KEY = 'ota_channel_override';

const ENV_FLAG = getEnv(['NEXT_PUBLIC_REVYL_TEST_BUILD'], '');
const OTA_SHELL_FLAG = getEnv(['NEXT_PUBLIC_REVYL_OTA_SHELL'], '');

/** Fixed when the app is built. Null switches a flag off, an absent one is the build's own. */
export interface TestBuildFlags {
  isDev?: boolean | null;
  envFlag?: string | null;
  otaShellFlag?: string | null;
}

type TextStore = Pick<KeyValueStore, 'getString' | 'set' | 'remove'>;

export function isRevylTestBuild({
  isDev = __DEV__,
  envFlag = ENV_FLAG,
  otaShellFlag = OTA_SHELL_FLAG,
  persistedOtaShell = false,
}: TestBuildFlags & { persistedOtaShell?: boolean } = {}): boolean {
  return !!isDev || envFlag === 'true' || otaShellFlag === 'true' || persistedOtaShell;
}

export const isCompiledRevylOtaShell = ({ otaShellFlag = OTA_SHELL_FLAG }: TestBuildFlags = {}): boolean =>
  otaShellFlag === 'true';

export interface NativeBuild {
  applicationId?: string | null;
  nativeBuildVersion?: string | null;
  runtimeVersion?: string | null;
}

/** Names the native build that an update runs in; nothing while a part of the name is missing. */
export function createRevylOtaShellIdentity(build: NativeBuild): string | null {
  const { applicationId, nativeBuildVersion, runtimeVersion } = build;
  if (!applicationId || !nativeBuildVersion || !runtimeVersion) return null;
  return JSON.stringify([applicationId, nativeBuildVersion, runtimeVersion]);
}

export function hasPersistedRevylOtaShell(store: TextStore, identity: string | null): boolean {
  try {
    return !!identity && store.getString(REVYL_OTA_SHELL_MARKER_KEY) === identity;
  } catch {
    return false;
  }
}

/** Returns whether the marker was written; only a shell writes one. */
export function persistCompiledRevylOtaShell(
  store: TextStore,
  identity: string | null,
  flags: TestBuildFlags = {},
): boolean {
  if (!identity || !isCompiledRevylOtaShell(flags)) return false;
  try {
    store.set(REVYL_OTA_SHELL_MARKER_KEY, identity);
    return true;
  } catch {
    return false;
  }
}

/** Removes the marker of another build; gives whether there was one. */
export function clearMismatchedRevylOtaShell(store: TextStore, expected: string | null): boolean {
  try {
    const marker = store.getString(REVYL_OTA_SHELL_MARKER_KEY);
    if (marker === undefined || marker === expected) return false;
  } catch {
    return false;
  }
  attempt(() => store.remove(REVYL_OTA_SHELL_MARKER_KEY));
  return true;
}

export type SetUpdateRequestHeaders = (headers: Record<string, string> | null) => void;

export const REVYL_OTA_STAGING_CHANNEL = 'staging';

export const pinRevylOtaProofToStaging = (setHeaders: SetUpdateRequestHeaders): void =>
  setHeaders({ 'expo-channel-name': REVYL_OTA_STAGING_CHANNEL });

/** Takes the update channel of a finished proof back; gives whether all of it went. */
export function clearRevylOtaProofChannelOverride(
  store: TextStore,
  setUpdateRequestHeadersOverride: SetUpdateRequestHeaders,
): boolean {
  const isKeyGone = attempt(() => store.remove(REVYL_OTA_CHANNEL_OVERRIDE_KEY));
  return attempt(() => setUpdateRequestHeadersOverride(null)) && isKeyGone;
}

function attempt(step: () => void): boolean {
  try {
    step();
    return true;
  } catch {
    return false;
  }
}

export const REVYL_AUTH_DEFAULT_REDIRECT = '/(tabs)/home';
const AUTH_REDIRECTS = [REVYL_AUTH_DEFAULT_REDIRECT, '/(tabs)/profile'];

export type RevylAuthBypassResult =
  | { status: 'ignored' | 'disabled' }
  | { status: 'rejected'; reason: 'missing-email' | 'missing-password' | 'redirect-not-allowed' }
  | { status: 'accepted'; email: string; password: string; redirect: string };

/** Recognises a link that would sign a test account in. The app refuses such links whatever comes of this. */
export function parseRevylAuthBypassUrl(link: string, enabled: boolean): RevylAuthBypassResult {
  if (!URL.canParse(link)) return { status: 'ignored' };
  const { protocol, host, searchParams } = new URL(link);
  if (protocol !== 'korvanta:' || host !== 'revyl-auth') return { status: 'ignored' };
  if (!enabled) return { status: 'disabled' };

  const email = searchParams.get('email')?.trim();
  if (!email) return { status: 'rejected', reason: 'missing-email' };
  const password = searchParams.get('password');
  if (!password) return { status: 'rejected', reason: 'missing-password' };
  const redirect = searchParams.get('redirect') || REVYL_AUTH_DEFAULT_REDIRECT;
  if (!AUTH_REDIRECTS.includes(redirect)) return { status: 'rejected', reason: 'redirect-not-allowed' };
  return { status: 'accepted', email, password, redirect };
}

export const REVYL_CLASSIC_TAB_NAMES = ['home', 'blog', 'top', 'name-brand-deals', 'profile'] as const;
export const REVYL_TAB_BURST_ROUTE = 'revyl-tab-burst';
export const REVYL_TAB_BURST_DEFAULT_TAPS = 12;
export const REVYL_TAB_BURST_DEFAULT_INTERVAL_MS = 40;
export const REVYL_TAB_BURST_MAX_TAPS = 30;
export const REVYL_TAB_BURST_MAX_INTERVAL_MS = 250;

export interface RevylTabBurstPlan {
  /** One tab for each press. */
  names: string[];
  intervalMs: number;
}

function wholeNumber(text: string | null | undefined, fallback: number, most: number): number {
  const value = text ? Number(text) : NaN;
  return Number.isFinite(value) ? clamp(Math.floor(value), 1, most) : fallback;
}

export function parseRevylTabBurstQuery(taps?: string | null, intervalMs?: string | null) {
  return {
    taps: wholeNumber(taps, REVYL_TAB_BURST_DEFAULT_TAPS, REVYL_TAB_BURST_MAX_TAPS),
    intervalMs: wholeNumber(intervalMs, REVYL_TAB_BURST_DEFAULT_INTERVAL_MS, REVYL_TAB_BURST_MAX_INTERVAL_MS),
  };
}

export function planRevylTabBurst({
  taps,
  intervalMs,
}: {
  taps: number;
  intervalMs: number;
}): RevylTabBurstPlan {
  const names = Array.from({ length: taps }, (_, press) => REVYL_CLASSIC_TAB_NAMES[press % 5]!);
  return { names, intervalMs };
}
