import { createContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** Animation values that the bar shares with its buttons; slots are counted from 0. */
export interface ClassicTabBarValues {
  /** Position of the indicator, fractional while it moves. */
  slideIndex: SharedValue<number>;
  /** The tab whose screen is current. */
  focusedIndex: SharedValue<number>;
  /** The tab drawn as selected. */
  activeIndex: SharedValue<number>;
  /** The last press whose screen has not arrived yet; -1 for none. */
  pressedIndex: SharedValue<number>;
  pressedAt: SharedValue<number>;
}

export const ClassicTabBarContext = createContext<ClassicTabBarValues | null>(null);

export const CLASSIC_SLIDE_SPRING = { damping: 18, stiffness: 220, mass: 0.6 } as const;
