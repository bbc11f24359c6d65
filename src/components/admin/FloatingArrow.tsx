import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppPressable } from '@/components/design-system/AppPressable';
import { ArrowDown } from '@/components/design-system/icons';
import { triggerLightImpact } from '@/lib/platform/haptics';

interface Props {
  label: string;
  /** From the lower edge of the screen's safe area. */
  height: number;
  busy?: boolean;
  onPress: () => void;
  testID?: string;
}

/** An admin's way down a long list, floating over the screen. */
export function FloatingArrow({ label, height, busy = false, onPress, testID }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={busy}
      hitSlop={4}
      onPress={() => {
        triggerLightImpact();
        onPress();
      }}
      style={[styles.button, { bottom: bottom + height }]}
      testID={testID}
    >
      {busy ? <ActivityIndicator size="small" color="#FFFFFF" /> : <ArrowDown size={20} color="#FFFFFF" />}
    </AppPressable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    zIndex: 999,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
