import { Platform } from 'react-native';

/**
 * For a scroller with a footer lying over its end: a browser scrolls to what takes the focus, and would count the place
 * behind the footer as seen.
 */
export const clearOfFooter = (height: number) =>
  Platform.select<object>({ web: { scrollPaddingBottom: height } });
