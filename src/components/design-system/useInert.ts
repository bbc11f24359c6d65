import { useRef } from 'react';
import type { View } from 'react-native';

/**
 * Takes a view out of the keyboard's reach while it is on its way out, so that nothing in it can be pressed a
 * second time. Only a browser needs that; on the phone `pointerEvents` is enough.
 */
export function useInert(_inert: boolean) {
  return useRef<View>(null);
}
