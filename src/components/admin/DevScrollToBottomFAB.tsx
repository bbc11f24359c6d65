import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppPressable } from '@/components/design-system/AppPressable';
import { ArrowDown } from '@/components/design-system/icons';
import { devScrollToBottom } from '@/lib/admin/devScrollToBottom';
import { triggerLightImpact } from '@/lib/platform/haptics';
import { useDevSettingsStore } from '@/stores/dev-settings-store';

function press() {
  triggerLightImpact();
  devScrollToBottom();
}

/** Floats over every screen of an admin who has switched it on. */
export function DevScrollToBottomFAB() {
  const { bottom } = useSafeAreaInsets();
  if (!useDevSettingsStore((state) => state.scrollToBottomFAB)) return null;
  return (
    <AppPressable
      accessibilityRole="button"
      accessibilityLabel="Scroll to bottom"
      hitSlop={4}
      onPress={press}
      style={[styles.button, { bottom: bottom + 60 }]}
    >
      <ArrowDown size={20} color="#FFFFFF" />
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
