/**
 * The pressable to use wherever `hitSlop` or `accessibilityState` is given: browsers ignore both, and the web
 * twin makes up for that. The phone needs no help.
 */
export { Pressable as AppPressable } from 'react-native';
