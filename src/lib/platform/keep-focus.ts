import type { ViewProps } from 'react-native';

/** For a view whose presses leave the focus in the text field. On a phone they do so by themselves. */
export const keepFocusProps: ViewProps = {};
