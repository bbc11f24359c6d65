import { fireEvent, render, screen } from '@testing-library/react-native';
import { Switch } from 'react-native';

import { changePlace, isSecondHalf } from '@/lib/navigation/doublePress';

import { ToggleSwitch } from './ToggleSwitch';

type Point = [x: number, y: number];

jest.useFakeTimers();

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

test('a screen reader flips the switch on which a scroll began', () => {
  const onValueChange = jest.fn();
  render(<ToggleSwitch value={false} onValueChange={onValueChange} />);
  const control = screen.UNSAFE_getByType(Switch);
  fireEvent(control, 'touchStart', at([0, 0]));
  fireEvent(control, 'touchMove', at([0, 30]));
  jest.advanceTimersByTime(1000);
  // A phone may tell of the flip before the touch has ended, or after that.
  fireEvent(control, 'valueChange', true);
  fireEvent(control, 'touchCancel');
  fireEvent(control, 'valueChange', true);
  expect(onValueChange).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  fireEvent(control, 'valueChange', true);
  expect(onValueChange).toHaveBeenCalledTimes(1);
});

test('the double press that has brought the switch up does not flip it', () => {
  const onValueChange = jest.fn();
  render(<ToggleSwitch value={false} onValueChange={onValueChange} />);
  const control = screen.UNSAFE_getByType(Switch);
  isSecondHalf({ x: 30, y: 40, at: performance.now() });
  changePlace();

  for (const [pause, flips] of [
    [150, 0],
    [850, 1],
  ] as const) {
    const timestamp = performance.now() + pause;
    // The script hears of it once the page is drawn, and the finger stays for a while.
    jest.advanceTimersByTime(pause + 400);
    fireEvent(control, 'touchStart', { nativeEvent: { pageX: 30, pageY: 40, timestamp, touches: [] } });
    jest.advanceTimersByTime(400);
    fireEvent(control, 'valueChange', true);
    expect(onValueChange).toHaveBeenCalledTimes(flips);
  }
});
