import { useRouter, type Href } from 'expo-router';
import { useRef } from 'react';

/** Leaves a route once, however often it is asked to: back, or to the fallback when there is no way back. */
export function useLeaveRoute(fallbackHref: Href): () => void {
  const router = useRouter();
  const left = useRef(false);
  return () => {
    if (left.current) return;
    left.current = true;
    if (router.canGoBack()) router.back();
    else router.replace(fallbackHref);
  };
}
