import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The phone settles between pull and scroll by itself; see the browser's twin. */
export function usePullSurface(_canPull: () => boolean): RefObject<View | null> | undefined {
  return undefined;
}
