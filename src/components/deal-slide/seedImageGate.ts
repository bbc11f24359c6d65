const LONGEST_WAIT_MS = 800;

/** Holds the pictures of later slides back until the first slide's has had its chance. */
export interface SeedImageGate {
  isReleased(): boolean;
  release(): void;
  /** A listener that comes after the release is never called. */
  subscribe(listener: () => void): () => void;
  /** Releases the gate after a short time. Call the returned function to cancel that. */
  start(): () => void;
}

export function createSeedImageGate(): SeedImageGate {
  let released = false;
  const listeners = new Set<() => void>();

  function release() {
    if (released) return;
    released = true;
    for (const listener of [...listeners]) listener();
    listeners.clear();
  }

  return {
    isReleased: () => released,
    release,
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    start() {
      const timer = setTimeout(release, LONGEST_WAIT_MS);
      return () => clearTimeout(timer);
    },
  };
}
