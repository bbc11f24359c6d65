import { useEffect, useState } from 'react';

import { useStableHandler } from '@/hooks/useStableHandler';

import {
  createGate,
  enterReload,
  evaluateGate,
  type GateInputs,
  isGateReady,
  isReloadWindowOpen,
  mayStartReload,
  passDeadline,
} from './gatePhases';

/**
 * Holds the first screen while a reload may still come. Whatever prepares a reload has to set `reloading` in the same
 * render.
 */
export function useOtaStartupGate(deadline: number, inputs: GateInputs) {
  const { enabled } = inputs;
  const [lastGate, setGate] = useState(() => createGate(enabled));
  const gate = evaluateGate(lastGate, inputs);
  if (gate !== lastGate) setGate(gate);

  const isWaiting = gate.phase === 'waiting';
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setGate(passDeadline), Math.max(0, deadline - Date.now()));
    return () => clearTimeout(timer);
  }, [isWaiting, deadline]);

  const canStartReload = useStableHandler(() => mayStartReload(gate, enabled, Date.now() < deadline));
  const tryEnter = useStableHandler((phase: 'preparing' | 'committed') => {
    if (!canStartReload()) return false;
    setGate(enterReload(gate, phase));
    return true;
  });

  return {
    ready: isGateReady(gate),
    deferred: gate.phase === 'deferred',
    reloadWindowOpen: isReloadWindowOpen(gate, enabled),
    canStartReload,
    tryPrepareReload: () => tryEnter('preparing'),
    tryCommitReload: () => tryEnter('committed'),
  };
}
