import type { BlurEvent, ViewProps } from 'react-native';

/** For a view whose presses leave the focus in the text field. On a phone they do so by themselves. */
export const keepFocusProps: ViewProps = {};

/** Whether a field has handed the focus to another control, as the tab key does. On a phone it just loses it. */
export const isFocusHandedOn = (_blur: BlurEvent): boolean => false;
