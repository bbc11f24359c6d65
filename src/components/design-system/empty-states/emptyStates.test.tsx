import { fireEvent, render, screen } from '@testing-library/react-native';

import { InEnglish } from '@/testing/InEnglish';

import { KorvantaEmpty } from './KorvantaEmpty';
import { sadFigureSize } from './sadFigureSize';

test.each([
  [390, 844, 32, 124.8, 179.8],
  [800, 400, 32, 138.8, 200],
])('in a window of %d by %d the figure keeps its proportions', (width, height, percent, wide, high) => {
  const size = sadFigureSize({ width, height }, percent);
  expect(size.width).toBeCloseTo(wide, 1);
  expect(size.height).toBeCloseTo(high, 1);
});

test('an empty list offers to reset the filters only where it can', () => {
  const show = (onResetFilters?: () => void) => (
    <InEnglish>
      <KorvantaEmpty onResetFilters={onResetFilters} />
    </InEnglish>
  );
  const reset = jest.fn();
  const view = render(show());
  expect(screen.queryByRole('button')).toBeNull();
  view.rerender(show(reset));
  fireEvent.press(screen.getByRole('button', { name: 'Reset filters' }));
  expect(reset).toHaveBeenCalledTimes(1);
});
