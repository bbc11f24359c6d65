import { type Href, router } from 'expo-router';
import { act, renderRouter, screen } from 'expo-router/testing-library';
import { TabList, Tabs, TabSlot, TabTrigger } from 'expo-router/ui';
import { View } from 'react-native';

import { StackWithBase } from './StackWithBase';

const Screen = () => null;
const TabBar = () => (
  <Tabs testID="tabs">
    <TabSlot />
    <TabList>
      <TabTrigger name="home" href="/(tabs)/home" />
      <TabTrigger name="top" href="/(tabs)/top" />
    </TabList>
  </Tabs>
);

test.each<[Href[], 'push' | 'navigate' | 'replace', string]>([
  [['/search', '/favorites'], 'push', '/top?from=favorites'],
  [['/search'], 'navigate', '/home/collections'],
  [['/search'], 'replace', '/home'],
  [['/home/collections'], 'push', '/home'],
  [['/home/collections', '/search'], 'navigate', '/home'],
])('after %j, a %s to %s keeps the one set of tabs and its home feed', (opened, move, target) => {
  const app = renderRouter(
    {
      _layout: () => <StackWithBase base="(tabs)" />,
      search: Screen,
      favorites: Screen,
      '(tabs)/_layout': TabBar,
      '(tabs)/top': Screen,
      '(tabs)/home/_layout': () => <StackWithBase base="index" />,
      '(tabs)/home/index': () => <View testID="feed" />,
      '(tabs)/home/collections': Screen,
    },
    { initialUrl: '/home' },
  );
  const bases = () => screen.getAllByTestId(/tabs|feed/, { includeHiddenElements: true });
  const first = bases();
  for (const href of opened) act(() => router.push(href));
  act(() => router[move](target as Href));

  expect(app.getPathnameWithParams()).toBe(target);
  expect(bases().map((base) => first.includes(base))).toEqual([true, true]);
});
