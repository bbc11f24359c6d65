import { StyleSheet, View } from 'react-native';

interface Props {
  onPress?: () => void;
  color?: string;
  testID?: string;
}

/**
 * The tappable area around a popup. It is no button: screen readers pass it over and the keyboard cannot
 * land on it, since a popup has its own way to close.
 */
export function ScrimPressArea({ onPress, color, testID }: Props) {
  return (
    <View
      accessible={false}
      accessibilityElementsHidden
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
      testID={testID}
    />
  );
}
