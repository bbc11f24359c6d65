/* eslint-disable @typescript-eslint/no-require-imports */
function start() {
  jest.resetModules();
  jest.useFakeTimers();
  (require('./navigation-state') as typeof import('./navigation-state')).NavigationState.markReady();
  return {
    ...(require('./afterFirstScreen') as typeof import('./afterFirstScreen')),
    ...(require('@/lib/platform/afterInteractions') as typeof import('@/lib/platform/afterInteractions')),
  };
}

const after = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

afterEach(() => jest.useRealTimers());

test.each<[string, (app: ReturnType<typeof start>) => unknown, number]>([
  ['a screen that is filling', (app) => app.fillFirstScreen(after(700)), 700],
  [
    'one that fails to',
    (app) => app.fillFirstScreen(after(700).then(() => Promise.reject(new Error()))),
    700,
  ],
  ['one that never does, but not for ever', (app) => app.fillFirstScreen(new Promise(() => {})), 10_000],
  ['a press that is about to take effect', (app) => app.announceInteraction(300), 300],
])('later work waits for %s', async (_, begin, waitMs) => {
  const app = start();
  const work = jest.fn();
  void app.afterFirstScreen().then(work);
  begin(app);

  await jest.advanceTimersByTimeAsync(waitMs - 1);
  expect(work).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(200);
  expect(work).toHaveBeenCalled();
});
