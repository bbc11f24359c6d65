import {
  getAndroidPullDistance,
  getDealRefreshArmState,
  getDealRefreshPullDistance,
  getIndicatorPose,
  getRingAngle,
  shouldActivateAndroidPullGesture,
  shouldFailAndroidPullGesture,
  shouldTriggerDealRefresh,
} from './pullLogic';

test.each([
  ['upward travel', -20, 0],
  ['damped', 100, 70],
  ['a hair short of the threshold', 108.57, 75.999],
  ['at its largest', 160, 112],
  ['clamped', 400, 112],
])('pull distance: %s', (_, travel, pull) => expect(getAndroidPullDistance(travel)).toBeCloseTo(pull, 6));

test.each([
  [0, 0],
  [30, 0],
  [-60, 60],
  [-300, 112],
])('overscroll by %d pulls by %d', (offset, pull) => expect(getDealRefreshPullDistance(offset)).toBe(pull));

test.each([
  ['straight down from the top', 0, 0, 8, 'active'],
  ['not far enough', 0, 0, 7.9, 'undecided'],
  ['slightly slanted', 0, 12, 8, 'active'],
  ['sideways', 0, 25, 7, 'failed'],
  ['far sideways, but further down', 0, 30, 40, 'active'],
  ['upward', 0, 0, -8, 'failed'],
  ['in a scrolled list', 1.5, 0, 40, 'failed'],
  ['a hair below the top', 0.5, 0, 40, 'undecided'],
])('a drag %s is %s', (_, scrollY, x, y, outcome) => {
  const failed = shouldFailAndroidPullGesture(scrollY, x, y);
  const active = !failed && shouldActivateAndroidPullGesture(scrollY, y);
  expect(failed ? 'failed' : active ? 'active' : 'undecided').toBe(outcome);
});

test.each([
  [true, -76, false, true],
  [true, -75.9, false, false],
  [true, -100, true, false],
  [false, -100, false, false],
])('refresh (enabled %s, offset %d, refreshing %s): %s', (enabled, offset, refreshing, expected) =>
  expect(shouldTriggerDealRefresh(enabled, offset, refreshing)).toBe(expected),
);

test('the haptic comes once per arming', () => {
  let armed = false;
  const haptics = [40, 76, 60, 90, 52, 51, 76, 112].filter((distance) => {
    const next = getDealRefreshArmState(armed, distance, false);
    armed = next.armed;
    return next.triggerHaptic;
  });
  expect(haptics).toEqual([76, 76]);
  expect(getDealRefreshArmState(false, 90, true)).toEqual({ armed: false, triggerHaptic: false });
});

test.each([
  [0, 0, 0, 0.72, 0],
  [9.12, 0.65, 5.04, 0.7536, 21.6],
  [38, 0.801, 21, 0.86, 90],
  [76, 1, 42, 1, 180],
  [112, 1, 52, 1, 180],
])('pose of the indicator at %d', (distance, opacity, translateY, scale, angle) => {
  const pose = getIndicatorPose(distance, false);
  expect(pose.opacity).toBeCloseTo(opacity, 3);
  expect(pose.translateY).toBeCloseTo(translateY, 6);
  expect(pose.scale).toBeCloseTo(scale, 6);
  expect(getRingAngle(distance, 0)).toBeCloseTo(angle, 6);
});
