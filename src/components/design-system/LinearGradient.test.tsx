import { render, screen } from '@testing-library/react-native';
import { LinearGradient as NativeGradient } from 'expo-linear-gradient';

import { LinearGradient } from './LinearGradient';

test('a colour that cannot be read does not reach the phone', () => {
  render(<LinearGradient colors={['#4E54C8', 'nonsense', '#00000000']} />);
  expect(screen.UNSAFE_getByType(NativeGradient).props.colors).toEqual([
    '#4E54C8',
    'transparent',
    '#00000000',
  ]);
});
