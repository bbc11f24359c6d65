import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LinearGradient } from '../LinearGradient';
import { DEFAULT_SURFACE_COLOR, surfaceVeil, type VeilVariant } from './surfaceVeil';

export interface FilterGlassBackdropProps {
  style?: StyleProp<ViewStyle>;
  /** The colour that the veil fades from: three or six hexadecimal digits. */
  surfaceColor?: string;
  showSurfaceVeil?: boolean;
  variant?: VeilVariant;
  /** Strength and bottom inset of the blur, on platforms that draw one; none does so far. */
  intensity?: number;
  blurBottomInset?: number;
  testID?: string;
}

/** Lets a list fade out under a header or filter row that is pinned over it. */
export function FilterGlassBackdrop({
  style,
  surfaceColor = DEFAULT_SURFACE_COLOR,
  showSurfaceVeil = true,
  variant = 'progressive',
  testID,
}: FilterGlassBackdropProps) {
  return (
    <View style={[styles.untouchable, style]} testID={testID}>
      {showSurfaceVeil && (
        <LinearGradient
          {...surfaceVeil(surfaceColor, variant)}
          start={{ x: 0.5, y: 0 }}
          end={{ x: 0.5, y: 1 }}
          style={[StyleSheet.absoluteFill, styles.untouchable]}
          testID={testID && `${testID}-android-fade`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
