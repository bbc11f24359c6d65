import { useWindowDimensions } from 'react-native';

/** Whether choices stand one to a row: in a narrow window, or with large letters. */
export function useCompactLayout(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width < 350 || fontScale > 1.3;
}
