import { StyleSheet } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { useDevSettingsStore } from '@/stores/dev-settings-store';
import { useStreamerModeStore } from '@/stores/streamer-mode-store';

/** A deal's place in its list, while "Debug indexes" is on and streamer mode is not. */
export function DebugIndexBadge({ index }: { index: number }) {
  const isOn = useDevSettingsStore((state) => state.showDebugIndexes);
  const isStreaming = useStreamerModeStore((state) => state.streamerMode);
  if (!isOn || isStreaming) return null;
  return (
    <AppText size={11} testID="debug-index" style={styles.badge}>
      {`#${index}`}
    </AppText>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 35,
    left: 7,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: 'rgba(0, 0, 0, 0.9)',
    pointerEvents: 'none',
  },
});
