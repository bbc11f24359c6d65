/** In bytes, but for the count of collections. What the platform does not tell is absent. */
export interface MemoryUse {
  used?: number;
  total?: number;
  heap?: number;
  allocated?: number;
  external?: number;
  collections?: number;
}

type Hermes = { getInstrumentedStats?(): Partial<Record<string, number>> };

/** Asked at each reading, for the module throws while it loads in a build without its native half. */
async function askDevice(figure: 'getUsedMemory' | 'getTotalMemory'): Promise<number | undefined> {
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    const device = require('react-native-device-info') as typeof import('react-native-device-info');
    // The library answers -1 for a figure that it does not know.
    return Math.max(await device[figure](), 0);
  } catch {
    return undefined;
  }
}

function askEngine() {
  try {
    return (globalThis as { HermesInternal?: Hermes }).HermesInternal?.getInstrumentedStats?.();
  } catch {
    return undefined;
  }
}

/** Never fails. */
export async function readMemoryUse(): Promise<MemoryUse> {
  const [used, total] = await Promise.all([askDevice('getUsedMemory'), askDevice('getTotalMemory')]);
  const engine = askEngine();
  return {
    used,
    total,
    heap: engine?.js_heapSize,
    allocated: engine?.js_allocatedBytes,
    external: engine?.js_externalBytes,
    collections: engine?.js_numGCs,
  };
}
