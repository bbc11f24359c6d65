import { AppState } from 'react-native';

import type { ProductAnalyticsClient } from '@korvanta/analytics/client';

import {
  capturePostHogEvent,
  flushPostHog,
  getPostHogDistinctId,
  installAppStateFlushListener,
  setLatestPosthogRef,
  whenPostHogReady,
} from './postHogRegistry';

const client = {
  capture: jest.fn(),
  flush: jest.fn(async () => {}),
  getDistinctId: () => 'u1',
};
const register = (next: object | null) => setLatestPosthogRef(next as ProductAnalyticsClient | null);

test('who waits for a client is called once there is one that can capture', () => {
  const called: string[] = [];
  const first = () => called.push('first');
  whenPostHogReady(first);
  whenPostHogReady(() => called.push('second'));
  whenPostHogReady(first);
  capturePostHogEvent('lost');
  register(null);
  register({ flush: client.flush });
  expect(called).toEqual([]);

  register(client);
  register(client);
  whenPostHogReady(() => called.push('late'));
  capturePostHogEvent('market_switched', { to_market: 'CA' });
  expect(called).toEqual(['first', 'second', 'late']);
  expect(client.capture.mock.calls).toEqual([['market_switched', { to_market: 'CA' }]]);
  expect(getPostHogDistinctId()).toBe('u1');
});

test('going to the background sends what was captured, also when that fails', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  listen.mockImplementationOnce(() => {
    throw new Error('not yet');
  });
  installAppStateFlushListener();
  installAppStateFlushListener();
  installAppStateFlushListener();
  expect(listen).toHaveBeenCalledTimes(2);

  register(client);
  const [, announce] = listen.mock.lastCall!;
  announce('inactive');
  expect(client.flush).not.toHaveBeenCalled();
  announce('background');
  expect(client.flush).toHaveBeenCalledTimes(1);

  client.flush.mockRejectedValueOnce(new Error('offline'));
  await expect(flushPostHog()).resolves.toBeUndefined();
});
