import { useWindowDimensions } from 'react-native';

/** Width from which screens take their wide layouts. */
export const TABLET_BREAKPOINT = 768;

/** Whether the window is wide right now; follows rotation and split screen. */
export function useIsTablet(): boolean {
  return useWindowDimensions().width >= TABLET_BREAKPOINT;
}
