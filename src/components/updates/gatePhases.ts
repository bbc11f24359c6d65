import type { UpdateManifest } from '@/lib/platform/updates';

export interface Gate {
  /** "deferred" is final: no reload starts again in this process. */
  phase: 'waiting' | 'ready' | 'deferred' | 'preparing' | 'committed';
  /** The reload under way began behind the skeleton, which stays until the attempt ends. */
  isPreparedWhileWaiting: boolean;
}

export interface GateInputs {
  enabled: boolean;
  flagsReady: boolean;
  reloadEnabled: boolean;
  /** Work is under way that could end in a reload. */
  busy: boolean;
  reloading: boolean;
}

export const createGate = (enabled: boolean): Gate => ({
  phase: enabled ? 'waiting' : 'ready',
  isPreparedWhileWaiting: false,
});

/** Returns the same object while the phase stays. */
export function evaluateGate(gate: Gate, inputs: GateInputs): Gate {
  const { enabled, flagsReady, reloadEnabled, busy, reloading } = inputs;
  const isNothingToWaitFor = !enabled || (flagsReady && !(reloadEnabled && busy));
  if (gate.phase === 'waiting' && isNothingToWaitFor) return { ...gate, phase: 'ready' };
  if (gate.phase === 'preparing' && !reloading) return { ...gate, phase: 'ready' };
  if (gate.phase === 'committed' && !reloading) return { ...gate, phase: 'deferred' };
  return gate;
}

export const passDeadline = (gate: Gate): Gate =>
  gate.phase === 'waiting' ? { ...gate, phase: 'deferred' } : gate;

export const enterReload = (gate: Gate, phase: 'preparing' | 'committed'): Gate => ({
  phase,
  isPreparedWhileWaiting: gate.phase === 'preparing' ? gate.isPreparedWhileWaiting : gate.phase === 'waiting',
});

export const isGateReady = ({ phase, isPreparedWhileWaiting }: Gate): boolean =>
  phase === 'ready' || phase === 'deferred' || (phase !== 'waiting' && !isPreparedWhileWaiting);

export const isReloadWindowOpen = ({ phase }: Gate, enabled: boolean): boolean =>
  !enabled || phase === 'waiting' || phase === 'preparing';

export const mayStartReload = (gate: Gate, enabled: boolean, isBeforeDeadline: boolean): boolean =>
  isReloadWindowOpen(gate, enabled) &&
  gate.phase !== 'deferred' &&
  gate.phase !== 'committed' &&
  (gate.phase === 'preparing' || !enabled || isBeforeDeadline);

/** Whether a manifest names an update, and another one than that which runs. */
export const shouldReloadOta = (
  manifest: UpdateManifest | null | undefined,
  runningId: string | null | undefined,
): manifest is UpdateManifest & { id: string } =>
  typeof manifest?.id === 'string' && manifest.id.trim() !== '' && manifest.id !== runningId;
