import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ContentState } from './ContentState';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const texts = { title: 'Nothing here', description: 'Like a deal to find it again.' };

test.each(['empty', 'error'] as const)('an %s state offers its way out', (kind) => {
  const onPress = jest.fn();
  render(<ContentState kind={kind} {...texts} action={{ label: 'Go on', onPress }} />);
  fireEvent.press(screen.getByRole('button', { name: 'Go on' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the picture is an ornament: nobody hears of it', () => {
  render(<ContentState kind="empty" {...texts} visual={<Text>Own picture</Text>} />);
  expect(screen.queryByText('Own picture')).toBeNull();
  expect(screen.getByText('Own picture', { includeHiddenElements: true })).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
