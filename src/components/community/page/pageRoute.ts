import { useLocalSearchParams } from 'expo-router';

import { COMMUNITY_TAB_PATH } from '@/lib/community/composePath';
import { goBackOr } from '@/lib/navigation/moves';
import { runWithNavigationLock } from '@/lib/navigation/navigation-lock';
import { useAuthSheetStore } from '@/stores/auth-sheet-store';

/** A parameter that is missing or given twice names nothing. */
export function useSingleParam(name: string): string {
  const value = useLocalSearchParams()[name];
  return typeof value === 'string' ? value : '';
}

export function leavePage(): void {
  runWithNavigationLock(() => goBackOr(COMMUNITY_TAB_PATH), 'community-back');
}

export const askToSignIn = (): void => useAuthSheetStore.getState().presentAuthSheet('register');
