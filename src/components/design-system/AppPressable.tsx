/**
 * The pressable to use wherever `hitSlop` or `accessibilityState` is given: browsers ignore both, and the web twin
 * makes up for that. On a phone it is the plain pressable.
 */
export { Pressable as AppPressable } from 'react-native';
