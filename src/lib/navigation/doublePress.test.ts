import { changePage, changePlace, coverPlace, forgetPress, isSecondHalf } from './doublePress';

jest.useFakeTimers();
beforeEach(forgetPress);

const press = (y = 40) => ({ x: 30, y, at: performance.now() });

test.each([
  ['the second half of a double press is not for what has just come', 0, 150, 40, true],
  ['a later press counts', 0, 400, 40, false],
  ['and one at another place', 0, 150, 90, false],
  ['a busy phone has answered the first one late', 400, 150, 40, true],
])('%s', (_, busy, pause, y, isRefused) => {
  const first = press(34);
  jest.advanceTimersByTime(busy);
  expect(isSecondHalf(first, performance.now())).toBe(false);
  changePlace();
  jest.advanceTimersByTime(pause);
  expect(isSecondHalf(press(y))).toBe(isRefused);
});

test.each([
  ['a page that is long in coming counts from when it is there', () => {}, true],
  ['but not one that a sheet has uncovered', changePlace, false],
])('%s', (_, closeSheet, isRefused) => {
  isSecondHalf(press());
  closeSheet();
  jest.advanceTimersByTime(400);
  changePage();
  jest.advanceTimersByTime(200);
  expect(isSecondHalf(press())).toBe(isRefused);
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
