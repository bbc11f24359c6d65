import { router, type Href } from 'expo-router';

import { useAnalytics } from '@/hooks/useAnalytics';

/** Opens a page of the profile, after the event that its row sends. */
export function useOpenPage() {
  const { track } = useAnalytics();
  return (page: Href, event?: string): void => {
    if (event) void track(event);
    router.push(page);
  };
}
