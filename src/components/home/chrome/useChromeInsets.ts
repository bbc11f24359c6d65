import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';

/** What keeps controls that float over the list clear of the window's sides, beyond the list's own insets. */
export function useChromeInsets() {
  const safeArea = useSafeAreaInsets();
  const { contentInsets } = useWindowContentLayout();
  return {
    marginLeft: safeArea.left - contentInsets.left,
    marginRight: safeArea.right - contentInsets.right,
  };
}
