import { useSegments } from 'expo-router';
import { useEffect } from 'react';

import { usePostHog } from '@/lib/analytics/PostHogContext';
import { setMemoryRoute, startMemoryTelemetry } from '@/lib/memory/telemetry';

/** Sends memory samples to product analytics alone. Segments name a route without its parameters. */
export function MemorySampler() {
  const route = useSegments().join('/') || '/';
  const posthog = usePostHog();
  useEffect(() => setMemoryRoute(route), [route]);
  useEffect(() => {
    if (posthog) return startMemoryTelemetry({ capture: (...event) => posthog.capture(...event) });
  }, [posthog]);
  return null;
}
