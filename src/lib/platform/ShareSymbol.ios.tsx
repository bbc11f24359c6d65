import { SymbolView } from 'expo-symbols';
import type { ColorValue } from 'react-native';

type Props = { size: number; color: ColorValue };

export function ShareSymbol({ size, color }: Props) {
  return <SymbolView name="square.and.arrow.up" size={size} tintColor={color} weight="regular" />;
}
