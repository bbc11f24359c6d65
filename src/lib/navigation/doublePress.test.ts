import { changePlace, coverPlace, forgetPress, isSecondHalf } from './doublePress';

jest.useFakeTimers();
beforeEach(forgetPress);

const press = (y = 40) => ({ x: 30, y, at: performance.now() });

test.each([
  ['the second half of a double press is not for what has just come', 150, 40, true],
  ['a later press counts', 400, 40, false],
  ['and one at another place', 150, 90, false],
])('%s', (_, pause, y, isRefused) => {
  expect(isSecondHalf(press(34))).toBe(false);
  changePlace();
  jest.advanceTimersByTime(pause);
  expect(isSecondHalf(press(y))).toBe(isRefused);
});

test('where nothing has changed, both halves count', () => {
  changePlace();
  expect([press(), press()].map((each) => isSecondHalf(each))).toEqual([false, false]);
});

test('a sheet that is long in coming counts from when it is drawn, and takes a press elsewhere at once', () => {
  isSecondHalf(press());
  jest.advanceTimersByTime(600);
  coverPlace();
  jest.advanceTimersByTime(200);
  expect([press(), press(90)].map((each) => isSecondHalf(each))).toEqual([true, false]);
});
