import { useRef } from 'react';
import type { View } from 'react-native';

/**
 * Takes a view out of the keyboard's reach: a dialog on its way out, or a picture made of live controls. Only a
 * browser needs that; on the phone `pointerEvents` is enough.
 */
export function useInert(_inert: boolean) {
  return useRef<View>(null);
}
