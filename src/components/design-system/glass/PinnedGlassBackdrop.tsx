import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FilterGlassBackdrop } from './FilterGlassBackdrop';

export interface PinnedGlassBackdropProps {
  surfaceColor?: string;
  /** How far the backdrop reaches below the controls, and the space under them. */
  bleed: number;
  controlsBottomPadding: number;
  /** Fills the height of the status bar with the solid surface colour. */
  statusBarStrip?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The backdrop of a header that stays in place while the list scrolls under it. */
export function PinnedGlassBackdrop({
  surfaceColor,
  bleed,
  controlsBottomPadding,
  statusBarStrip = false,
  style = StyleSheet.absoluteFill,
  testID,
}: PinnedGlassBackdropProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.untouchable, style]} testID={testID}>
      {statusBarStrip && top > 0 && <View style={{ height: top, backgroundColor: surfaceColor }} />}
      <FilterGlassBackdrop
        variant="pinned"
        surfaceColor={surfaceColor}
        blurBottomInset={bleed + controlsBottomPadding}
        style={styles.rest}
      />
    </View>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' }, rest: { flex: 1 } });
