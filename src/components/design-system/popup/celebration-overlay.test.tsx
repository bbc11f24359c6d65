import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';

import { type CelebrationHandle, CelebrationOverlay } from './celebration-overlay';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const isUp = () => screen.queryByText('You won') !== null;

function mount() {
  const ref = createRef<CelebrationHandle>();
  const onDismissed = jest.fn();
  const { unmount } = render(
    <CelebrationOverlay ref={ref} onDismissed={onDismissed}>
      {() => <Text>You won</Text>}
    </CelebrationOverlay>,
  );
  const call = (...names: (keyof CelebrationHandle)[]) =>
    act(async () => names.forEach((name) => ref.current?.[name]()));
  return { call, onDismissed, unmount };
}

test.each<[string, (keyof CelebrationHandle)[]]>([
  ['shown', ['present', 'dismiss']],
  ['dismissed twice', ['present', 'dismiss', 'dismiss']],
  ['never shown', ['dismiss']],
])('a celebration that was %s reports its dismissal once', async (_, calls) => {
  const { call, onDismissed } = mount();
  await call(...calls);
  await pass(1000);
  expect([isUp(), onDismissed.mock.calls.length]).toEqual([false, 1]);
});

test('a celebration presented again while it leaves stays', async () => {
  const { call, onDismissed } = mount();
  await call('present');
  await pass(500);
  await call('dismiss');
  await pass(150);
  await call('present');
  await pass(1000);
  expect([isUp(), onDismissed.mock.calls.length]).toEqual([true, 0]);
});

test('a celebration that is taken away while it leaves reports nothing', async () => {
  const { call, onDismissed, unmount } = mount();
  await call('present', 'dismiss');
  unmount();
  await pass(1000);
  expect(onDismissed).not.toHaveBeenCalled();
});
