import {
  areUpdatesEnabled,
  checkForUpdate,
  fetchUpdate,
  reloadApp,
  runningUpdate,
  setUpdateRequestHeadersOverride,
  type UpdateManifest,
} from '@/lib/platform/updates';
import { mmkv } from '@/lib/storage';
import { OTA_RELOAD_OPTIONS } from '@/lib/updates/reload';

import { persistRevylOnboardingSkip } from './onboardingSkip';
import { persistCurrentRevylOtaShell } from './runtime';
import {
  clearRevylOtaProofChannelOverride,
  isCompiledRevylOtaShell,
  pinRevylOtaProofToStaging,
} from './testHooks';

const EXPECTED_KEY = 'revyl_ota_proof_expected_update';
const NIL_ID = '00000000-0000-0000-0000-000000000000';
const UPDATE_ID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/;
const RUNTIME = /^(\d+\.\d+|[\da-f]{40})$/i;

/** It stays "LOADING" where the app starts anew. */
export type ProofStatus = 'LOADING' | 'PASS' | 'ERROR';

interface ProofFacts {
  expected: string | null;
  observed: string | null;
  expectedRuntime: string | null;
  observedRuntime: string | null;
  checked: boolean;
  availableUpdateId?: string | null;
}

export function decideRevylOtaProof(facts: ProofFacts) {
  const { expected, expectedRuntime, availableUpdateId } = facts;
  if (expected === NIL_ID || !UPDATE_ID.test(expected ?? '')) return 'invalid-expected';
  if (!RUNTIME.test(expectedRuntime ?? '') || facts.observedRuntime !== expectedRuntime)
    return 'runtime-mismatch';
  if (facts.observed === expected) return 'pass';
  if (!facts.checked) return 'check';
  if (!availableUpdateId) return 'no-update';
  return availableUpdateId === expected ? 'fetch' : 'unexpected-update';
}

/** The link's id, else the one that was kept over the reload. */
export const expectedUpdateId = (fromLink: string): string =>
  fromLink || (mmkv.getString(EXPECTED_KEY) ?? '');

const idOf = (manifest?: UpdateManifest) => (typeof manifest?.id === 'string' ? manifest.id : null);

const unpin = () => clearRevylOtaProofChannelOverride(mmkv, setUpdateRequestHeadersOverride);

async function prove(fromLink: string, expectedRuntime: string): Promise<ProofStatus> {
  if (isCompiledRevylOtaShell()) {
    if (!persistCurrentRevylOtaShell()) return 'ERROR';
    await persistRevylOnboardingSkip().catch(() => {});
  }
  const expected = expectedUpdateId(fromLink);
  const { updateId: observed, runtimeVersion: observedRuntime } = runningUpdate;
  const facts = { expected, observed, expectedRuntime, observedRuntime };
  const decision = decideRevylOtaProof({ ...facts, checked: false });
  if (decision === 'invalid-expected') return 'ERROR';

  pinRevylOtaProofToStaging(setUpdateRequestHeadersOverride);
  if (fromLink) mmkv.set(EXPECTED_KEY, fromLink);
  if (decision === 'pass') {
    mmkv.remove(EXPECTED_KEY);
    return unpin() ? 'PASS' : 'ERROR';
  }
  if (!areUpdatesEnabled) return 'ERROR';

  const offer = await checkForUpdate();
  const availableUpdateId = offer.isAvailable ? idOf(offer.manifest) : null;
  if (decideRevylOtaProof({ ...facts, checked: true, availableUpdateId }) !== 'fetch') return 'ERROR';
  const fetched = await fetchUpdate();
  if (!fetched.isNew || idOf(fetched.manifest) !== expected) return 'ERROR';
  await reloadApp(OTA_RELOAD_OPTIONS);
  return 'LOADING';
}

/** Restarts into exactly the expected update, or confirms that it runs. An error leaves nothing behind. */
export async function runRevylOtaProof(expected: string, runtime: string): Promise<ProofStatus> {
  const status = await prove(expected, runtime).catch(() => 'ERROR' as const);
  if (status !== 'ERROR') return status;
  try {
    mmkv.remove(EXPECTED_KEY);
  } catch {
    // The channel is taken back all the same.
  }
  unpin();
  return status;
}
