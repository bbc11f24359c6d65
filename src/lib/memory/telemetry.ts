import { AppState } from 'react-native';

import { platformName } from '@/lib/platform/device';
import { readMemoryUse } from '@/lib/platform/memory';

import { forgetMemoryEvents, markMemoryEvent, readMemoryMarks } from './marks';

export const MEMORY_SAMPLE_EVENT = 'admin_memory_sample';
export const MEMORY_SPIKE_EVENT = 'admin_memory_spike';
export const MEMORY_SAMPLE_INTERVAL_MS = 15_000;
export const MEMORY_SPIKE_MB = 40;
export const MEMORY_HISTORY_LIMIT = 240;

export interface MemorySample extends ReturnType<typeof readMemoryMarks> {
  at: number;
  uptimeSec: number;
  route: string;
  platform: string;
  usedMb: number;
  totalMb: number;
  jsHeapMb: number;
  jsAllocatedMb: number;
  jsExternalMb: number;
  jsGcCount: number;
  /** Since the first sample. */
  growthMb: number;
  /** Since the previous sample. */
  deltaMb: number;
}

let route = 'unknown';
let history: MemorySample[] = [];
let firstUsedMb = 0;
let previousUsedMb = 0;
let startedAt = 0;
let stopSampling: (() => void) | undefined;

export const toTenth = (value: number): number => Math.round(value * 10) / 10;

const toMb = (bytes = 0) => (Number.isFinite(bytes) ? toTenth(bytes / 1_048_576) : 0);

export function setMemoryRoute(label: string): void {
  route = label || 'unknown';
}

export async function readMemorySample(): Promise<MemorySample> {
  const use = await readMemoryUse();
  const at = Date.now();
  const usedMb = toMb(use.used);
  return {
    at,
    uptimeSec: startedAt && Math.round((at - startedAt) / 1000),
    route,
    platform: platformName,
    usedMb,
    totalMb: toMb(use.total),
    jsHeapMb: toMb(use.heap),
    jsAllocatedMb: toMb(use.allocated),
    jsExternalMb: toMb(use.external),
    jsGcCount: use.collections ?? 0,
    growthMb: firstUsedMb && toTenth(usedMb - firstUsedMb),
    deltaMb: previousUsedMb && toTenth(usedMb - previousUsedMb),
    ...readMemoryMarks(),
  };
}

/** The oldest first. */
export const getMemoryHistory = (): readonly MemorySample[] => history;

export function clearMemoryHistory(): void {
  history = [];
  firstUsedMb = previousUsedMb = 0;
}

const prefixed = (prefix: string, figures: Record<string, number>) =>
  Object.fromEntries(Object.entries(figures).map(([name, value]) => [prefix + name, value]));

export const toEventProperties = (sample: MemorySample) => ({
  route: sample.route,
  platform: sample.platform,
  uptime_sec: sample.uptimeSec,
  used_mb: sample.usedMb,
  total_mb: sample.totalMb,
  used_pct: sample.totalMb && toTenth((sample.usedMb / sample.totalMb) * 100),
  js_heap_mb: sample.jsHeapMb,
  js_allocated_mb: sample.jsAllocatedMb,
  js_external_mb: sample.jsExternalMb,
  js_gc_count: sample.jsGcCount,
  growth_mb: sample.growthMb,
  delta_mb: sample.deltaMb,
  events: sample.events,
  ...prefixed('gauge_', sample.gauges),
  ...prefixed('count_', sample.counters),
});

interface TelemetryOptions {
  capture: (event: string, properties: ReturnType<typeof toEventProperties>) => void;
  intervalMs?: number;
  appState?: { addEventListener(type: 'change', listener: (state: string) => void): { remove(): void } };
}

export const isMemoryTelemetryRunning = (): boolean => stopSampling !== undefined;

/** History, gauges and counters stay. */
export function stopMemoryTelemetry(): void {
  stopSampling?.();
  stopSampling = undefined;
}

/** Samples at once, at each interval and when the app is left. Call the returned function to stop. */
export function startMemoryTelemetry(options: TelemetryOptions): () => void {
  if (stopSampling) return stopMemoryTelemetry;
  const { capture, intervalMs = MEMORY_SAMPLE_INTERVAL_MS, appState = AppState } = options;
  startedAt = Date.now();
  firstUsedMb = previousUsedMb = 0;
  let isReading = false;
  let hasStopped = false;

  async function takeSample() {
    if (isReading) return;
    isReading = true;
    try {
      const sample = await readMemorySample();
      // By now somebody else may be signed in.
      if (hasStopped) return;
      forgetMemoryEvents();
      firstUsedMb ||= sample.usedMb;
      previousUsedMb = sample.usedMb;
      history = [...history, sample].slice(-MEMORY_HISTORY_LIMIT);
      const properties = toEventProperties(sample);
      capture(MEMORY_SAMPLE_EVENT, properties);
      if (sample.deltaMb >= MEMORY_SPIKE_MB) capture(MEMORY_SPIKE_EVENT, properties);
    } catch {
      // The next sample comes soon.
    } finally {
      isReading = false;
    }
  }

  void takeSample();
  const timer = setInterval(takeSample, intervalMs);
  const subscription = appState.addEventListener('change', (state) => {
    if (state !== 'background' && state !== 'inactive') return;
    markMemoryEvent(`app_${state}`);
    void takeSample();
  });
  stopSampling = () => {
    hasStopped = true;
    clearInterval(timer);
    subscription.remove();
  };
  return stopMemoryTelemetry;
}
