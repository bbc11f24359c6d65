// An engine with no more than the phone's.
import vm from 'node:vm';

import { cancel, date, guarded, interval, report, sinceStart, timer, whenIdle } from './clock.mjs';

export const IOS = process.env.PHONE === 'ios';

export const phone = vm.createContext({});
export const run = (code) => vm.runInContext(code, phone);
export const here = run('globalThis');
const parse = run('(text) => JSON.parse(text)');
export const resolved = run('(value) => Promise.resolve(value)');
/** A plain value as one of the phone's engine: libraries tell their own objects from others. */
export const value = (plain) => parse(JSON.stringify(plain));

run(`for (const part of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale']) delete Intl[part];
for (const part of ['Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly']) delete globalThis[part];
delete Array.prototype.toSorted;
globalThis.global = globalThis;
globalThis.TextEncoder = class { encode(text) { return Uint8Array.from(unescape(encodeURIComponent(text)), (letter) => letter.charCodeAt(0)); } };
globalThis.HermesInternal = { getRuntimeProperties: () => ({}), hasPromise: () => true, hasToStringTag: true, useEngineQueue: () => true, enablePromiseRejectionTracker() {} };`);

// A currency's narrow symbol is not known: the usual one stands in its place.
run(`{ const { NumberFormat } = Intl;
const known = (options) => (options?.currencyDisplay === 'narrowSymbol' ? { ...options, currencyDisplay: 'symbol' } : options);
Intl.NumberFormat = new Proxy(NumberFormat, { construct: (own, [locale, options]) => new own(locale, known(options)) }); }`);

// Dates are read in the ISO form alone, and tell the phone's own time.
run(`(now) => {
  const { parse } = Date;
  const read = (text) => (/^[+-]?\\d{4,6}(-\\d\\d(-\\d\\d)?)?(T\\d\\d:\\d\\d(:\\d\\d([.,]\\d+)?)?(Z|[+-]\\d\\d:?\\d\\d)?)?$/.test(text) ? parse(text) : NaN);
  Date.parse = read;
  Date.now = now;
  globalThis.Date = Date.prototype.constructor = new Proxy(Date, {
    apply: () => new Date(now()).toString(),
    construct: (own, args, kind) =>
      Reflect.construct(own, args.length === 0 ? [now()] : args.length === 1 && typeof args[0] === 'string' ? [read(args[0])] : args, kind),
  });
}`)(date);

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
const FRAME_MS = 16;

Object.assign(here, {
  nativeRuntimeScheduler: {
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback: (task) => void (task.isCancelled = true),
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: sinceStart,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  },
  setTimeout: timer,
  setInterval: interval,
  setImmediate: (call, ...args) => timer(call, 0, ...args),
  requestAnimationFrame: (call) => timer(() => call(sinceStart()), FRAME_MS),
  requestIdleCallback: whenIdle,
  queueMicrotask: (call) => queueMicrotask(guarded(call)),
  ...Object.fromEntries(
    ['clearTimeout', 'clearImmediate', 'clearInterval', 'cancelAnimationFrame', 'cancelIdleCallback'].map(
      (name) => [name, cancel],
    ),
  ),
  btoa,
  atob,
  performance: { now: sinceStart },
  nativeLoggingHook() {},
  RN$Bridgeless: true,
  RN$isRuntimeReady: () => true,
  RN$inExceptionHandler: () => false,
  RN$hasHandledFatalException: () => false,
  RN$notifyOfFatalException() {},
  RN$handleException: report,
  RN$registerCallableModule: (name, get) => (callable[name] = get),
});

run(`{ class EventEmitter { addListener() { return { remove() {} }; } removeListener() {} removeAllListeners() {} emit() {} listenerCount() { return 0; } }
class NativeModule extends EventEmitter {} class SharedObject extends EventEmitter { release() {} } class SharedRef extends SharedObject {}
globalThis.expo = { EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }) }; }`);
