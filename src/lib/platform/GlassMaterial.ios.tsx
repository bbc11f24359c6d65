import { GlassView, isLiquidGlassAvailable } from 'expo-glass-effect';
import type { ViewProps } from 'react-native';

const RegularGlass = (props: ViewProps) => (
  <GlassView glassEffectStyle="regular" colorScheme="light" {...props} />
);

export const GlassMaterial = isLiquidGlassAvailable() ? RegularGlass : undefined;
