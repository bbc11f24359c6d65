import { createContext, useContext, type PropsWithChildren } from 'react';
import {
  useAnimatedScrollHandler,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';

/** Shared by the bar and by the lists above it: 0 is expanded, 1 minimized. */
export interface TabBarMinimizeState {
  progress: SharedValue<number>;
  target: SharedValue<number>;
}

export const MINIMIZE_SPRING = { duration: 380, dampingRatio: 1 } as const;

const MinimizeContext = createContext<TabBarMinimizeState | null>(null);

function useNewMinimizeState(): TabBarMinimizeState {
  const progress = useSharedValue(0);
  const target = useSharedValue(0);
  return { progress, target };
}

export function TabBarMinimizeProvider({ children }: PropsWithChildren) {
  return <MinimizeContext.Provider value={useNewMinimizeState()}>{children}</MinimizeContext.Provider>;
}

/** Outside a provider each caller has a state of its own, which moves nothing. */
export function useMinimizeState(): TabBarMinimizeState {
  const own = useNewMinimizeState();
  return useContext(MinimizeContext) ?? own;
}

export const useTabBarMinimized = (): SharedValue<number> => useMinimizeState().progress;

export function setMinimized(state: TabBarMinimizeState, next: 0 | 1): void {
  'worklet';
  if (state.target.get() === next) return;
  state.target.set(next);
  state.progress.set(withSpring(next, MINIMIZE_SPRING));
}

const AT_THE_TOP = 24;
const STEADY = 3;

/**
 * The bar's state after a scroll event: 0 is expanded, 1 minimized. Undefined, for no change, if the list barely moves.
 */
export function minimizeAfterScroll(offset: number, previousOffset: number): 0 | 1 | undefined {
  'worklet';
  if (offset < AT_THE_TOP || offset - previousOffset < -STEADY) return 0;
  return offset - previousOffset > STEADY ? 1 : undefined;
}

/** Handler for one list: reading on makes room, going back up brings the bar back. */
export function useMinimizeOnScroll() {
  const state = useMinimizeState();
  const previousOffset = useSharedValue(0);
  return useAnimatedScrollHandler((event) => {
    const end = Math.max(event.contentSize.height - event.layoutMeasurement.height, 0);
    const offset = Math.min(Math.max(event.contentOffset.y, 0), end);
    const next = minimizeAfterScroll(offset, previousOffset.get());
    previousOffset.set(offset);
    if (next !== undefined) setMinimized(state, next);
  });
}

/** For the scrolling list of a tab. */
export const useGlassTabBarScroll = useMinimizeOnScroll;
