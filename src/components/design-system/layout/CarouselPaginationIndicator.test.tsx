import { fireEvent, screen } from '@testing-library/react-native';

import { renderScreen } from '@/testing/renderScreen';

import { CarouselPaginationIndicator } from './CarouselPaginationIndicator';

test.each([
  ['first', 0, [1]],
  ['middle', 1, [0, 2]],
  ['last', 2, [1]],
])('a screen reader turns the %s page by the dots', (_, page, turns) => {
  const turn = jest.fn();
  renderScreen(
    <CarouselPaginationIndicator count={3} activeIndex={page} accessibilityLabel="Images" onTurn={turn} />,
  );
  const dots = screen.getByLabelText('Images');
  expect(dots).toHaveAccessibilityValue({ text: `${page + 1} of 3` });
  for (const actionName of ['decrement', 'increment'])
    fireEvent(dots, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(turn.mock.calls.flat()).toEqual(turns);
});
