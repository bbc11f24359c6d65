import { createDoubleTapTracker } from './doubleTap';
import { hasHeartSwarmArrived, HEART_PARTICLES } from './heartFlight';

test.each([
  ['near and quick', 200, 30, 0, 1],
  ['too slow', 260, 0, 0, 0],
  ['too far apart', 100, 50, 0, 0],
  ['the second one a swipe', 100, 0, 17, 0],
])('two touches, %s', (_, pause, apart, travel, doubleTaps) => {
  const doubleTap = jest.fn();
  const tracker = createDoubleTapTracker({ secondTouch() {}, doubleTap });
  tracker.down({ x: 0, y: 0 }, 0);
  tracker.up();
  tracker.down({ x: apart, y: 0 }, pause);
  tracker.move({ x: apart, y: travel });
  tracker.up();
  expect(doubleTap).toHaveBeenCalledTimes(doubleTaps);
});

test('the swarm arrives shortly before its flight ends', () => {
  const hasArrivedAt = (fly: number) => hasHeartSwarmArrived(HEART_PARTICLES, 1, fly, 0, -200, 16);
  expect([0.9, 0.95, 1].map(hasArrivedAt)).toEqual([false, true, true]);
});
