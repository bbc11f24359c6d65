import { router, Stack } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';
import { TabList, Tabs, TabSlot, TabTrigger } from 'expo-router/ui';

import { openFirstRoute } from '@/lib/navigation/openFirstRoute';
import { unstable_settings as homeSettings } from '@/routes/(tabs)/home/_layout';

const Screen = () => null;
const Pages = () => <Stack />;
const TabBar = () => (
  <Tabs>
    <TabSlot />
    <TabList>
      <TabTrigger name="blog" href="/(tabs)/blog" />
      <TabTrigger name="home" href="/(tabs)/home" />
    </TabList>
  </Tabs>
);

test.each([
  ['/(tabs)/home', false, []],
  ['/home/collections', true, ['/home']],
  ['/blog/authors', true, ['/blog', '/home']],
  ['/deal/B01', true, ['/home']],
  ['/region', false, ['/home']],
])('from the first screen %s, reopened: %p, the back button leads to %p', (href, isReopened, below) => {
  const app = renderRouter({
    _layout: Pages,
    index: Screen,
    region: Screen,
    'deal/[asin]': Screen,
    '(tabs)/_layout': { default: TabBar, unstable_settings: { initialRouteName: 'home' } },
    '(tabs)/home/_layout': { default: Pages, unstable_settings: homeSettings },
    '(tabs)/home/index': Screen,
    '(tabs)/home/collections': Screen,
    '(tabs)/blog/_layout': Pages,
    '(tabs)/blog/index': Screen,
    '(tabs)/blog/authors': Screen,
  });
  act(() => openFirstRoute(router, href, isReopened));
  const paths: string[] = [];
  while (router.canGoBack()) {
    act(() => router.back());
    paths.push(app.getPathname());
  }
  expect(paths).toEqual(below);
});
