import { createScrollPhases } from './scrollPhases';

jest.useFakeTimers();

const ALL = ['onScrollBeginDrag', 'onScrollEndDrag', 'onMomentumScrollBegin', 'onMomentumScrollEnd'];

test.each([
  ['a swipe', ['touchStart', 'scroll', 'scroll', 'touchEnd', 'scroll'], ALL],
  ['the wheel', ['wheel', 'scroll', 'wheel', 'scroll'], ALL],
  ['a finger that stays down', ['touchStart', 'scroll'], ['onScrollBeginDrag']],
  ['a tap', ['touchStart', 'touchEnd'], []],
  ['a scroll by the app, which is no drag', ['scroll', 'scroll'], ALL.slice(2)],
] as const)('%s', (_, events, expected) => {
  const reported: string[] = [];
  const phases = createScrollPhases((phase) => reported.push(phase));
  for (const event of events) phases[event]();
  jest.runAllTimers();
  expect(reported).toEqual(expected);
});
