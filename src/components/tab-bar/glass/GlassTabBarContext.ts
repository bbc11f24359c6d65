import { createContext } from 'react';
import { withSpring, type SharedValue } from 'react-native-reanimated';

import type { GlassTabBarTheme } from './theme';

const GLASS_SLIDE_SPRING = { duration: 420, dampingRatio: 0.82 };

interface GlassTabBarValues {
  /** Where the highlight is, counted in tabs; between two while it moves. */
  slideIndex: SharedValue<number>;
  isDragging: SharedValue<boolean>;
  focusedIndex: SharedValue<number>;
  theme: GlassTabBarTheme;
  alwaysExpanded: boolean;
  reducedMotion: boolean;
}

export const GlassTabBarContext = createContext<GlassTabBarValues | null>(null);

export function slideTo(slideIndex: SharedValue<number>, index: number, reducedMotion: boolean): void {
  'worklet';
  slideIndex.set(reducedMotion ? index : withSpring(index, GLASS_SLIDE_SPRING));
}
