import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** The height of what a sheet stands in: the window, or a modal page of an iPhone. */
export const useSheetRoom = (): number => useSafeAreaFrame().height;
