import { readNativeBuild } from '@/lib/platform/readNativeBuild';
import { runningUpdate, setUpdateRequestHeadersOverride } from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';

import {
  clearMismatchedRevylOtaShell,
  clearRevylOtaProofChannelOverride,
  createRevylOtaShellIdentity,
  hasPersistedRevylOtaShell,
  isCompiledRevylOtaShell,
  isRevylTestBuild,
  persistCompiledRevylOtaShell,
  type NativeBuild,
  type SetUpdateRequestHeaders,
  type TestBuildFlags,
} from './testHooks';

interface RevylRuntimeOptions extends TestBuildFlags, NativeBuild {
  /** Whether the bundle built into the app runs, and not an update. */
  isEmbeddedLaunch?: boolean;
  storage?: typeof mmkv;
}

function readRuntime(options: RevylRuntimeOptions) {
  const {
    storage = mmkv,
    isEmbeddedLaunch = runningUpdate.isEmbeddedLaunch,
    applicationId = readNativeBuild().applicationId,
    nativeBuildVersion = readNativeBuild().nativeBuildVersion,
    runtimeVersion = runningUpdate.runtimeVersion,
  } = options;
  const identity = createRevylOtaShellIdentity({ applicationId, nativeBuildVersion, runtimeVersion });
  return { storage, isEmbeddedLaunch, identity, isShell: isCompiledRevylOtaShell(options) };
}

/**
 * Whether an automated test run drives the app: a test build does, and so does an update that runs inside a
 * native build which has marked itself for it.
 */
export function isRevylTestRuntime(options: RevylRuntimeOptions = {}): boolean {
  const { storage, isEmbeddedLaunch, identity, isShell } = readRuntime(options);
  const { isDev, envFlag, otaShellFlag } = options;
  if (isEmbeddedLaunch) {
    return isRevylTestBuild({ isDev, envFlag, otaShellFlag: isShell ? otaShellFlag : null });
  }
  const persistedOtaShell = hasPersistedRevylOtaShell(storage, identity);
  return isRevylTestBuild({ isDev, otaShellFlag: null, persistedOtaShell });
}

/** Forgets the marker of another native build, and with it the update channel that a proof had set. */
export function clearInvalidRevylTestRuntimeState({
  setUpdateRequestHeadersOverride: setHeaders = setUpdateRequestHeadersOverride,
  ...options
}: RevylRuntimeOptions & { setUpdateRequestHeadersOverride?: SetUpdateRequestHeaders } = {}): void {
  const { storage, isEmbeddedLaunch, identity, isShell } = readRuntime(options);
  if (isEmbeddedLaunch && isShell) return;
  if (clearMismatchedRevylOtaShell(storage, isEmbeddedLaunch ? null : identity)) {
    clearRevylOtaProofChannelOverride(storage, setHeaders);
  }
}

/** Marks the native build, so that an update running in it counts as a test run; gives whether it did. */
export function persistCurrentRevylOtaShell(options: RevylRuntimeOptions = {}): boolean {
  const { storage, isEmbeddedLaunch, identity, isShell } = readRuntime(options);
  return isEmbeddedLaunch && isShell && persistCompiledRevylOtaShell(storage, identity, options);
}
