import { BlurView } from 'expo-blur';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { backdropBlur } from './backdropBlur';
import { popupTokens } from './popup-tokens';
import { ScrimPressArea } from './ScrimPressArea';

const { blurIntensity, blurTint, scrim } = popupTokens.celebration;

interface Props {
  /** Fades blur and scrim together. */
  animatedStyle?: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>;
  onPress?: () => void;
}

/** The screen behind a celebration, blurred and darkened. */
export function CelebrationBackdrop({ animatedStyle, onPress }: Props) {
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, backdropBlur(blurIntensity), animatedStyle]}
      testID="celebration-backdrop"
    >
      <View style={styles.blur}>
        <BlurView intensity={blurIntensity} tint={blurTint} style={StyleSheet.absoluteFill} />
      </View>
      <ScrimPressArea color={scrim} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ blur: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
