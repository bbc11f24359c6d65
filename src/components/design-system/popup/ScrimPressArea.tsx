import { Platform, StyleSheet, View } from 'react-native';

/** In one layer with a card that fades in, the browser lays the scrim twice behind the card's round corners. */
const OWN_LAYER = Platform.select<object>({ web: { willChange: 'transform' } });

/** A browser's click follows once the finger has left. If the popup were gone by then, what lies beneath would get it. */
const PRESS = Platform.select({ web: 'onClick', default: 'onResponderRelease' });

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
      {...{ [PRESS]: onPress }}
      style={[StyleSheet.absoluteFill, OWN_LAYER, { backgroundColor: color }]}
      testID={testID}
    />
  );
}
