import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Mascot } from '@/components/design-system/artwork/Mascot';

const FRAME_ASPECT = 413 / 312;
const ART_ASPECT = 173 / 312;

/** The searching mascot of loading screens, at the foot of a frame that is never taller than half the window. */
export function LoadingManGif({ widthPercent = 50 }: { widthPercent?: number }) {
  const window = useWindowDimensions();
  const width = Math.min((window.width * widthPercent) / 100, window.height / 2 / FRAME_ASPECT);
  return (
    <View aria-hidden style={[styles.frame, { width, height: width * FRAME_ASPECT }]}>
      <Mascot pose="search" height={width * ART_ASPECT} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'flex-end' } });
