/** Time limits that end a chain of waits with one error. */
interface TimeLimit {
  /** Starts the limit of that name, or starts it anew. */
  set: (name: string, milliseconds: number) => void;
  /** Waits for the promise, but no longer than the limits allow. */
  race: <Value>(promise: Promise<Value>) => Promise<Value>;
  clear: () => void;
}

export function createTimeLimit(message: string, onExpired: () => void): TimeLimit {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  let expire: () => void;
  const expired = new Promise<never>((_, reject) => {
    expire = () => {
      reject(new Error(message));
      onExpired();
    };
  });
  // It may run out while nobody waits; the next wait then fails at once.
  expired.catch(() => undefined);

  return {
    set: (name, milliseconds) => {
      clearTimeout(timers.get(name));
      timers.set(name, setTimeout(expire, milliseconds));
    },
    race: (promise) => Promise.race([expired, promise]),
    clear: () => timers.forEach((timer) => clearTimeout(timer)),
  };
}
