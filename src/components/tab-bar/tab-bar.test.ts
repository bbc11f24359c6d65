import { createTabSwitcher } from './createTabSwitcher';
import { getGlassTabBarBottomOffset, getTabBarTopOffset } from './tabBarMetrics';
import { minimizeAfterScroll } from './tabBarMinimize';
import {
  beginTabNavigation,
  createTabNavigationGate,
  finishTabNavigation,
  tabFromPathname,
} from './tabNavigationGate';
import { tabPressEmitter } from './tabPressEmitter';
import { goBackWithinTabStack, popToTopOnSameTabPress } from './tabStack';

test.each([
  ['android', false, 0, 50],
  ['android', false, 24, 64],
  ['android', true, 0, 58],
  ['ios', false, 34, 70],
  ['ios', false, 0, 64],
])('the top of the bar on %s, tablet %p, inset %p: %p', (platform, isTablet, bottomInset, offset) => {
  expect(getTabBarTopOffset({ platform, isTablet, bottomInset })).toBe(offset);
  expect(getGlassTabBarBottomOffset(34)).toBe(18);
});

test.each([
  [23, 40, 0],
  [30, 0, 1],
  [38, 40, undefined],
  [30, 38, 0],
])('scrolled to %p from %p', (offset, previous, next) => {
  expect(minimizeAfterScroll(offset, previous)).toBe(next);
});

test.each([
  ['/(tabs)/home', 'home'],
  ['/blog/content?id=1', 'blog'],
  ['/', undefined],
])('the tab of %s', (path, tab) => {
  expect(tabFromPathname(path)).toBe(tab);
});

describe('the gate', () => {
  it('lets one switch through, keeps the last press and goes on to it', () => {
    const gate = createTabNavigationGate();
    expect(beginTabNavigation(gate, 'home', 'home', 0)).toBe('same');
    expect(beginTabNavigation(gate, 'home', 'top', 0)).toBe('navigate');
    expect(beginTabNavigation(gate, 'home', 'blog', 10)).toBe('blocked');
    expect(finishTabNavigation(gate, 'home')).toBeNull();
    expect(finishTabNavigation(gate, 'top', 20)).toBe('blog');
    expect(beginTabNavigation(gate, 'top', 'profile', 30)).toBe('blocked');
    expect(beginTabNavigation(gate, 'top', 'blog', 40)).toBe('blocked');
    expect(finishTabNavigation(gate, 'blog')).toBeNull();
    expect(gate).toEqual(createTabNavigationGate());
  });

  test.each([
    [1999, 'blocked'],
    [2000, 'navigate'],
    [-1, 'navigate'],
  ])('a switch that has not arrived after %p ms: %s', (elapsed, decision) => {
    const gate = createTabNavigationGate();
    beginTabNavigation(gate, 'home', 'top', 5000);
    expect(beginTabNavigation(gate, 'home', 'blog', 5000 + elapsed)).toBe(decision);
  });
});

test('of a burst of presses the last one switches, and a press on the current tab is told to its screens', () => {
  jest.useFakeTimers();
  const switched: string[] = [];
  const heard = jest.fn();
  tabPressEmitter.addListener('sameTabPress', heard);
  const switcher = createTabSwitcher();
  switcher.commit({ currentTab: 'home', switchTab: (tab) => switched.push(tab) });

  switcher.press('top');
  jest.advanceTimersByTime(10);
  switcher.press('blog');
  jest.advanceTimersByTime(23);
  expect(switched).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(switched).toEqual(['blog']);

  switcher.commit({ currentTab: 'blog', switchTab: (tab) => switched.push(tab) });
  switcher.press('blog');
  jest.advanceTimersByTime(24);
  expect(switched).toEqual(['blog']);
  expect(heard).toHaveBeenCalledWith({ tab: 'blog' });
  jest.useRealTimers();
});

describe('a page inside a tab', () => {
  const stack = (depth: number, focused = true) => ({
    getState: () => ({ routes: Array(depth).fill({}) }),
    isFocused: () => focused,
    dispatch: jest.fn(),
  });
  const newRouter = () => ({ back: jest.fn(), replace: jest.fn() });

  it.each([
    ['deep in the stack', stack(2), 'home', true, undefined],
    ['alone in the stack', stack(1), 'home', true, '/(tabs)/home'],
    ['behind another screen', stack(2, false), 'home', false, undefined],
    ['of another tab', stack(2), 'blog', false, undefined],
  ])('%s, when its tab is pressed again', (_, navigation, tab, acted, replacedBy) => {
    const router = newRouter();
    expect(popToTopOnSameTabPress(tab, navigation, router, { tab: 'home' })).toBe(acted);
    expect(navigation.dispatch).toHaveBeenCalledTimes(acted && !replacedBy ? 1 : 0);
    expect(router.replace.mock.calls).toEqual(replacedBy ? [[replacedBy]] : []);
  });

  it('goes back, or to the fallback when there is nothing behind it', () => {
    const router = newRouter();
    goBackWithinTabStack(stack(2), router, '/(tabs)/home');
    expect(router.back).toHaveBeenCalled();
    goBackWithinTabStack(stack(1), router, '/(tabs)/home');
    expect(router.replace).toHaveBeenCalledWith('/(tabs)/home');
  });
});
