import type { MemoryUse } from './memory';

type Heap = Record<'usedJSHeapSize' | 'totalJSHeapSize' | 'jsHeapSizeLimit', number>;

/** Only Chromium tells anything, and only of the script's heap. */
export async function readMemoryUse(): Promise<MemoryUse> {
  const heap = (performance as { memory?: Partial<Heap> }).memory;
  return {
    used: heap?.usedJSHeapSize,
    total: heap?.jsHeapSizeLimit,
    heap: heap?.totalJSHeapSize,
    allocated: heap?.usedJSHeapSize,
  };
}
