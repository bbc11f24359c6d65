import { makeMutable } from 'react-native-reanimated';
import { create } from 'zustand';

export const HOME_SURFACE_COLOR = '#F7F7F6';

interface Palette {
  colors: string[];
  /** Where along the seasonal rail each colour stands, rising. */
  offsets: number[];
}

interface HomeAmbientState extends Palette {
  setPalette(colors: string[], offsets: number[]): void;
  resetPalette(): void;
}

const PLAIN: Palette = { colors: [HOME_SURFACE_COLOR], offsets: [0] };

/** The colours that the seasonal rail lends to the top of the home tab. */
export const useHomeAmbientStore = create<HomeAmbientState>()((set) => ({
  ...PLAIN,
  setPalette: (colors, offsets) => set({ colors, offsets }),
  resetPalette: () => set(PLAIN),
}));

/** How far the seasonal rail is scrolled. */
export const ambientScrollX = makeMutable(0);
/** How far the home feed is scrolled. */
export const ambientScrollY = makeMutable(0);
