import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type Edge = 'top' | 'bottom' | 'left' | 'right';

interface SafeAreaViewProps extends ViewProps {
  /** The sides to pad against notch, status bar and home indicator; all four when absent. */
  edges?: readonly Edge[];
}

/** A view padded by the safe-area insets. A padding in `style` wins. */
export function SafeAreaView({ edges, style, ...props }: SafeAreaViewProps) {
  const insets = useSafeAreaInsets();
  const insetOf = (edge: Edge) => (!edges || edges.includes(edge) ? insets[edge] : undefined);
  const padding = {
    paddingTop: insetOf('top'),
    paddingBottom: insetOf('bottom'),
    paddingLeft: insetOf('left'),
    paddingRight: insetOf('right'),
  };
  return <View {...props} style={[padding, style]} />;
}
