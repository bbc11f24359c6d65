import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { triggerSelection } from '@/lib/platform/haptics';

import { BUTTON_DEPTH, GAME_COLORS } from './gameColors';

const LOOKS = {
  primary: { face: GAME_COLORS.primary, lip: GAME_COLORS.primaryEdge, text: '#FFFFFF' },
  dark: { face: GAME_COLORS.darkFace, lip: GAME_COLORS.darkEdge, text: '#FFFFFF' },
  neutral: { face: GAME_COLORS.neutralFace, lip: GAME_COLORS.neutralEdge, text: GAME_COLORS.ink },
};
const INACTIVE = { face: GAME_COLORS.disabledFace, lip: GAME_COLORS.disabledEdge, text: GAME_COLORS.muted };

interface GameButtonProps {
  label: string;
  onPress: () => void;
  variant?: keyof typeof LOOKS;
  disabled?: boolean;
  loading?: boolean;
  testID?: string;
}

/** A raised pill that sinks onto its lip. It is as wide as its container. */
export function GameButton({
  label,
  onPress,
  variant = 'primary',
  disabled = false,
  loading = false,
  testID,
}: GameButtonProps) {
  const isInactive = disabled || loading;
  const { face, lip, text } = isInactive ? INACTIVE : LOOKS[variant];
  const pressed = useSharedValue(0);
  const sinking = useAnimatedStyle(() => ({ transform: [{ translateY: pressed.get() * BUTTON_DEPTH }] }));
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: isInactive, busy: loading }}
      disabled={isInactive}
      onPress={() => onPress()}
      onPressIn={() => {
        pressed.set(withTiming(1, { duration: 60 }));
        triggerSelection();
      }}
      onPressOut={() => pressed.set(withTiming(0, { duration: 90 }))}
      style={[styles.lip, { backgroundColor: lip }]}
      testID={testID}
    >
      <Animated.View style={[styles.face, { backgroundColor: face }, sinking]}>
        {loading ? (
          <ActivityIndicator size="small" color={LOOKS[variant].text} />
        ) : (
          <AppText size="base" style={[styles.label, { color: text }]}>
            {label}
          </AppText>
        )}
      </Animated.View>
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  lip: { borderRadius: 9999, paddingBottom: BUTTON_DEPTH },
  face: { alignItems: 'center', borderRadius: 9999, paddingHorizontal: 20, paddingVertical: 14 },
  label: { fontWeight: '700', textAlign: 'center' },
});
