import type { TextStyle } from 'react-native';

/** Lets a field of several lines grow and shrink with its text, which on a phone it does by itself. */
export const GROWING_FIELD: TextStyle = {};
