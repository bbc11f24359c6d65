// The phone's time. It passes only here, and at once: however long the app means to wait, nobody else has to.
import { setImmediate as turn, setTimeout as pause } from 'node:timers/promises';

const BEGAN = Date.now();
const ANSWER_MS = 20_000;

export const problems = [];
export const report = (error) => void problems.push(String(error?.stack ?? error));
/** A call from the system's side: what it throws is the app's failure, and ends nothing here. */
export const guarded =
  (call) =>
  (...args) => {
    try {
      return call(...args);
    } catch (error) {
      report(error);
    }
  };

let passed = 0;
let lastId = 0;
const timers = new Map();
const awaited = new Set();

export const sinceStart = () => passed;
export const date = () => BEGAN + Math.round(passed);

function wait(id, delay, run, isIdle = false) {
  timers.set(id, { at: passed + Math.max(0, Number(delay) || 0), run, isIdle });
  return id;
}
export const timer = (call, delay, ...args) => wait(++lastId, delay, guarded(call).bind(null, ...args));
const idle = { didTimeout: false, timeRemaining: () => 50 };
export const whenIdle = (call) => wait(++lastId, 5, () => guarded(call)(idle), true);
export function interval(call, delay, ...args) {
  const id = ++lastId;
  const again = () => {
    wait(id, Math.max(1, delay), again);
    guarded(call)(...args);
  };
  return wait(id, Math.max(1, delay), again);
}
export const cancel = (id) => void timers.delete(id);

/** Time stands still for the phone until this is there: an answer of the network comes at once. */
export function awaitAnswer(promise) {
  awaited.add(promise);
  const arrived = () => awaited.delete(promise);
  promise.then(arrived, arrived);
  return promise;
}

/** Idle work comes after all that is due by then. */
const turnOf = ({ at, isIdle }) => (isIdle ? Math.max(at, passed) + 0.001 : at);
function nextTimer() {
  let next;
  for (const entry of timers) if (!next || turnOf(entry[1]) < turnOf(next[1])) next = entry;
  return next;
}

/** Lets this much time pass, with all that happens in it. */
export async function pass(milliseconds) {
  const end = passed + milliseconds;
  const patience = Date.now() + ANSWER_MS;
  for (;;) {
    // Promises have their turn after each timer.
    await turn();
    const [id, next] = nextTimer() ?? [];
    if (awaited.size > 0 && !(next?.at <= passed) && Date.now() < patience) {
      await pause(1);
      continue;
    }
    if (!next || next.at > end) break;
    passed = Math.max(passed, next.at);
    timers.delete(id);
    next.run();
  }
  passed = end;
}

/** The phone's time goes on while nothing of the app runs. What was due meanwhile comes late. */
export const sleep = (milliseconds) => void (passed += milliseconds);
