// An engine with no more than the phone's.
import vm from 'node:vm';

export const problems = [];
export const report = (error) => void problems.push(String(error?.stack ?? error));

export const phone = vm.createContext({});
export const run = (code) => vm.runInContext(code, phone);
export const here = run('globalThis');
const parse = run('(text) => JSON.parse(text)');
export const resolved = run('(value) => Promise.resolve(value)');
/** A plain value as one of the phone's engine: libraries tell their own objects from others. */
export const value = (plain) => parse(JSON.stringify(plain));
export const guarded =
  (call) =>
  (...args) => {
    try {
      return call(...args);
    } catch (error) {
      report(error);
    }
  };
export const timer = (call, delay, ...args) => Number(setTimeout(guarded(call), delay, ...args));

run(`for (const part of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale']) delete Intl[part];
for (const part of ['WebAssembly', 'SharedArrayBuffer', 'Iterator']) delete globalThis[part];
globalThis.global = globalThis;
globalThis.TextEncoder = class { encode(text) { return Uint8Array.from(unescape(encodeURIComponent(text)), (letter) => letter.charCodeAt(0)); } };
globalThis.HermesInternal = { getRuntimeProperties: () => ({}), hasPromise: () => true, hasToStringTag: true, useEngineQueue: () => true, enablePromiseRejectionTracker() {} };`);

/** What the app offers the native side to call, by name. */
export const callable = {};
/** React hands its work over in slices, and lets everything else have its turn between them. */
function schedule(priority, work, task = { isCancelled: false }) {
  timer(() => {
    const rest = !task.isCancelled && work(false);
    if (typeof rest === 'function') schedule(priority, rest, task);
  }, 0);
  return task;
}
Object.assign(here, {
  nativeRuntimeScheduler: {
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback: (task) => void (task.isCancelled = true),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: () => performance.now(),
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  },
  setTimeout: timer,
  setImmediate: (call, ...args) => timer(call, 0, ...args),
  requestAnimationFrame: (call) => timer(() => call(performance.now()), 16),
  requestIdleCallback: (call) => timer(() => call({ didTimeout: false, timeRemaining: () => 50 }), 5),
  setInterval: (call, delay, ...args) => Number(setInterval(guarded(call), delay, ...args)),
  queueMicrotask: (call) => queueMicrotask(guarded(call)),
  ...Object.fromEntries(
    ['clearTimeout', 'clearImmediate', 'clearInterval', 'cancelAnimationFrame', 'cancelIdleCallback'].map(
      (name) => [name, (id) => clearTimeout(id)],
    ),
  ),
  btoa,
  atob,
  performance: { now: () => performance.now() },
  nativeLoggingHook() {},
  RN$Bridgeless: true,
  RN$isRuntimeReady: () => true,
  RN$inExceptionHandler: () => false,
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException() {},
  RN$handleException: report,
  RN$registerCallableModule: (name, get) => (callable[name] = get),
});
