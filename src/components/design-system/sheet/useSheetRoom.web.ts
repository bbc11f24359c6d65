import { useWindowDimensions } from 'react-native';

/** In a browser the frame stays as it was when the page loaded. */
export const useSheetRoom = (): number => useWindowDimensions().height;
