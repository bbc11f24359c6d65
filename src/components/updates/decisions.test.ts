import { afterFailure, type CheckHistory, type CheckOccasion, isCheckDue, NO_CHECKS } from './checkSchedule';
import {
  createGate,
  enterReload,
  evaluateGate,
  type Gate,
  type GateInputs,
  isGateReady,
  mayStartReload,
  passDeadline,
  shouldReloadOta,
} from './gatePhases';

const waiting = createGate(true);
const preparing = enterReload(waiting, 'preparing');
const committed = enterReload(preparing, 'committed');
const BUSY: GateInputs = {
  enabled: true,
  flagsReady: true,
  reloadEnabled: true,
  busy: true,
  reloading: false,
};

test.each<[string, Gate, Partial<GateInputs>, Gate['phase'], isReady: boolean, mayReload: boolean]>([
  ['work is under way', waiting, {}, 'waiting', false, true],
  ['the flags are late', waiting, { flagsReady: false, busy: false }, 'waiting', false, true],
  ['the work has ended', waiting, { busy: false }, 'ready', true, false],
  ['reloads are not wanted', waiting, { reloadEnabled: false }, 'ready', true, false],
  ['the time is up', passDeadline(waiting), {}, 'deferred', true, false],
  ['a reload outlasts the time', passDeadline(preparing), { reloading: true }, 'preparing', false, true],
  ['a reload is called off', preparing, {}, 'ready', true, false],
  ['a reload is under way', committed, { reloading: true }, 'committed', false, false],
  ['a reload came to nothing', committed, { enabled: false }, 'deferred', true, false],
  ['the gate is off', createGate(false), { enabled: false }, 'ready', true, true],
  [
    'a reload begins over the open app',
    enterReload(createGate(false), 'preparing'),
    { enabled: false, reloading: true },
    'preparing',
    true,
    true,
  ],
])('the gate when %s', (_, before, changes, ...expected) => {
  const inputs = { ...BUSY, ...changes };
  const gate = evaluateGate(before, inputs);
  expect([gate.phase, isGateReady(gate), mayStartReload(gate, inputs.enabled, true)]).toEqual(expected);
});

test('past the deadline only a reload that has begun goes on', () => {
  expect([waiting, preparing].map((gate) => mayStartReload(gate, true, false))).toEqual([false, true]);
});

test('only another id is an update', () => {
  const manifests = [undefined, {}, { id: 7 }, { id: '  ' }, { id: 'running' }, { id: 'next' }];
  expect(manifests.filter((manifest) => shouldReloadOta(manifest, 'running'))).toEqual([{ id: 'next' }]);
});

const NOW = 1_000_000_000;

test.each<[string, Partial<CheckHistory>, CheckOccasion, boolean]>([
  ['the first return', {}, 'foreground', true],
  ['a return within five minutes', { lastSuccessAt: NOW - 299_999 }, 'foreground', false],
  ['a launch within five minutes', { lastSuccessAt: NOW - 1 }, 'launch', true],
  ['a return soon after a failure', { failures: 2, lastFailureAt: NOW - 29_999 }, 'foreground', false],
  ['a retry whose timer is early', { failures: 1, lastFailureAt: NOW - 9_999 }, 'retry', true],
  [
    'a clock that was set back',
    { failures: 1, lastFailureAt: NOW + 5, lastSuccessAt: NOW + 1 },
    'foreground',
    true,
  ],
])('whether to check at %s', (_, history, occasion, isDue) => {
  expect(isCheckDue({ ...NO_CHECKS, ...history }, occasion, NOW)).toBe(isDue);
});

test('retries come ever later, and end with the tenth failure', () => {
  let history = NO_CHECKS;
  const waits = Array.from({ length: 11 }, () => {
    const next = afterFailure(history, NOW);
    history = next.history;
    return next.retryInMs;
  });
  expect(waits).toEqual([10_000, 30_000, ...Array(7).fill(60_000), null, 10_000]);
});
