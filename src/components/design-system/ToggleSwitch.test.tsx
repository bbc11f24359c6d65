import { fireEvent, render, screen } from '@testing-library/react-native';
import { Switch } from 'react-native';

import { changePlace, isSecondHalf } from '@/lib/navigation/doublePress';

import { ToggleSwitch } from './ToggleSwitch';

type Point = [x: number, y: number];

const at = ([pageX, pageY]: Point) => ({ nativeEvent: { touches: [{ pageX, pageY }] } });

test.each<[string, Point[], boolean]>([
  ['a tap', [], true],
  ['8 points down', [[0, 8]], true],
  ['9 points down', [[3, 9]], false],
  ['more sideways than down', [[25, 20]], true],
  [
    'down and back again',
    [
      [0, 30],
      [0, 0],
    ],
    false,
  ],
])('%s', (_, moves, flips) => {
  const onValueChange = jest.fn();
  render(<ToggleSwitch value={false} onValueChange={onValueChange} />);
  const control = screen.UNSAFE_getByType(Switch);

  fireEvent(control, 'touchStart', at([0, 0]));
  moves.forEach((point) => fireEvent(control, 'touchMove', at(point)));
  fireEvent(control, 'valueChange', true);
  expect(onValueChange).toHaveBeenCalledTimes(flips ? 1 : 0);

  fireEvent(control, 'touchStart', at([0, 0]));
  fireEvent(control, 'valueChange', true);
  expect(onValueChange).toHaveBeenLastCalledWith(true);
});

test('the double press that has brought the switch up does not flip it', () => {
  const onValueChange = jest.fn();
  render(<ToggleSwitch value={false} onValueChange={onValueChange} />);
  const control = screen.UNSAFE_getByType(Switch);
  isSecondHalf({ x: 30, y: 40, at: 0 });
  changePlace();

  for (const [timestamp, flips] of [
    [150, 0],
    [1000, 1],
  ] as const) {
    fireEvent(control, 'touchStart', { nativeEvent: { pageX: 30, pageY: 40, timestamp, touches: [] } });
    fireEvent(control, 'valueChange', true);
    expect(onValueChange).toHaveBeenCalledTimes(flips);
  }
});
