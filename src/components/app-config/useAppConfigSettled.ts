import { useHasLasted } from '@/hooks/useHasLasted';
import { useAppConfigInitialized } from '@/stores/app-config-store';

const LONGEST_WAIT_MS = 3_000;

/** Whether the start can go by the team's settings. On a slow connection it goes by their defaults until they come. */
export function useAppConfigSettled(): boolean {
  const isInitialized = useAppConfigInitialized();
  const hasWaited = useHasLasted(!isInitialized, LONGEST_WAIT_MS);
  return isInitialized || hasWaited;
}
