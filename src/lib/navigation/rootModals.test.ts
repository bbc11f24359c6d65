import {
  getHrefPathname,
  markRootBaseScreenReady,
  planRootReplace,
  resetRootModalLaunchState,
  whenRootBaseScreenReady,
} from './rootModals';

test.each([
  ['giveaway/?x=1', '/giveaway'],
  [{ pathname: '/region/' }, '/region'],
  ['/', '/'],
  ['', null],
  [{}, null],
])('the path of %p is %p', (href, path) => {
  expect(getHrefPathname(href)).toBe(path);
});

test.each([
  ['/deal/B01', false, ['replace /deal/B01']],
  ['/rate-app', false, ['replace /(tabs)/home', 'push /rate-app']],
  ['/rate-app', true, ['push /rate-app']],
] as const)('the way to %s, with a screen below: %p', (href, hasBaseScreen, steps) => {
  expect(planRootReplace(href, { hasBaseScreen }).map((step) => `${step.type} ${String(step.href)}`)).toEqual(
    steps,
  );
});

test('whoever needs the base screen waits for it, but not for ever', async () => {
  jest.useFakeTimers();
  resetRootModalLaunchState();
  const late = whenRootBaseScreenReady(100);
  jest.advanceTimersByTime(100);
  await expect(late).resolves.toBe(false);

  const early = whenRootBaseScreenReady();
  markRootBaseScreenReady();
  await expect(early).resolves.toBe(true);
  await expect(whenRootBaseScreenReady()).resolves.toBe(true);
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
