import { forgetPress, isSecondHalf, uncoverPlace } from './doublePress';

beforeEach(forgetPress);

test.each([
  ['the second half of a double press is not for the new screen', { x: 30, y: 40, at: 150 }, '/home', true],
  ['on the same screen it counts', { x: 30, y: 40, at: 150 }, '/deal/1', false],
  ['a later press counts', { x: 30, y: 40, at: 400 }, '/home', false],
  ['and one at another place', { x: 30, y: 90, at: 150 }, '/home', false],
])('%s', (_, press, screen, isRefused) => {
  expect(isSecondHalf({ x: 33, y: 34, at: 0 }, '/deal/1')).toBe(false);
  expect(isSecondHalf(press, screen)).toBe(isRefused);
});

test('what a pressed toast has covered is another place too', () => {
  isSecondHalf({ x: 30, y: 40, at: 0 }, '/home');
  uncoverPlace();
  expect(isSecondHalf({ x: 30, y: 40, at: 150 }, '/home')).toBe(true);
});
