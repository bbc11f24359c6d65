const MANUAL_FLOW_WAIT_MS = 8_000;

interface Waiter {
  finish(acquired: boolean): void;
  timer: ReturnType<typeof setTimeout>;
}

let isHeld = false;
let isReloadPending = false;
const waiters: Waiter[] = [];

/** Lets one update flow run at a time, and none while the app is about to start again. */
export function tryAcquireOtaMutex(): boolean {
  if (isHeld || isReloadPending) return false;
  isHeld = true;
  return true;
}

function handOver(): void {
  if (isHeld || isReloadPending) return;
  const next = waiters.shift();
  if (!next) return;
  clearTimeout(next.timer);
  isHeld = true;
  next.finish(true);
}

/** Waits its turn, first come first served; false when the time is up first. */
export function acquireOtaMutex(timeoutMs: number): Promise<boolean> {
  if (tryAcquireOtaMutex()) return Promise.resolve(true);
  return new Promise((finish) => {
    const waiter: Waiter = {
      finish,
      timer: setTimeout(() => {
        waiters.splice(waiters.indexOf(waiter), 1);
        finish(false);
      }, timeoutMs),
    };
    waiters.push(waiter);
  });
}

/** To be called only by the flow that holds the lock. */
export function releaseOtaMutex(): void {
  isHeld = false;
  handOver();
}

export function setOtaReloadPending(isPending: boolean): void {
  isReloadPending = isPending;
  handOver();
}

export const beginManualOtaFlow = (): Promise<boolean> => acquireOtaMutex(MANUAL_FLOW_WAIT_MS);
export const endManualOtaFlow = releaseOtaMutex;
