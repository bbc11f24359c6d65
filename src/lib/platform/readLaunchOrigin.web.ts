/** An address that is opened is a fresh start; a reload or the back button comes back to a page that was lost. */
export function readLaunchOrigin(): unknown {
  const [entry] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return entry?.type === 'navigate' ? 'fresh' : 'system-recreated';
}
