import { mirrorRoute, useRouterStore } from './router-store';

test('readers hear of a route only when it is another one', () => {
  const heard = jest.fn();
  useRouterStore.subscribe(heard);
  const segments = ['(tabs)', 'hot'];
  mirrorRoute('/hot', segments, { from: 'home' });
  mirrorRoute('/hot', segments, { from: 'home' });
  expect(heard).toHaveBeenCalledTimes(1);
  mirrorRoute('/hot', segments);
  expect(useRouterStore.getState()).toEqual({ pathname: '/hot', segments, localSearchParams: {} });
});
