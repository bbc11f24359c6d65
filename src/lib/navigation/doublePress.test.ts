import { changePlace, forgetPress, isSecondHalf } from './doublePress';

beforeEach(forgetPress);

test.each([
  ['the second half of a double press is not for what has just come', { x: 30, y: 40, at: 150 }, true],
  ['a later press counts', { x: 30, y: 40, at: 400 }, false],
  ['and one at another place', { x: 30, y: 90, at: 150 }, false],
])('%s', (_, press, isRefused) => {
  expect(isSecondHalf({ x: 33, y: 34, at: 0 })).toBe(false);
  changePlace();
  expect(isSecondHalf(press)).toBe(isRefused);
});

test('where nothing has changed, both halves count', () => {
  changePlace();
  expect([0, 150].map((at) => isSecondHalf({ x: 30, y: 40, at }))).toEqual([false, false]);
});
