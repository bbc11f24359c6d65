/* What features tell the memory telemetry. Plain maps: cheap for everybody, and safe to call while rendering. */

const MOST_EVENTS = 40;

const gauges = new Map<string, number>();
const counters = new Map<string, number>();
let events: string[] = [];

export const setMemoryGauge = (name: string, value: number): void => void gauges.set(name, value);

export const clearMemoryGauge = (name: string): void => void gauges.delete(name);

export function adjustMemoryGauge(name: string, delta: number): number {
  const value = (gauges.get(name) ?? 0) + delta;
  gauges.set(name, value);
  return value;
}

export function incrementMemoryCounter(name: string, by = 1): void {
  counters.set(name, (counters.get(name) ?? 0) + by);
}

/** The label goes with the next sample. */
export function markMemoryEvent(label: string): void {
  if (events.length < MOST_EVENTS) events.push(label);
}

export function forgetMemoryEvents(): void {
  events = [];
}

export const readMemoryMarks = () => ({
  gauges: Object.fromEntries(gauges),
  counters: Object.fromEntries(counters),
  events,
});
