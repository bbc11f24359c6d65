/* eslint-disable @typescript-eslint/no-require-imports */
import { readdirSync } from 'node:fs';

import { Stack, type Href } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { TabList, Tabs, TabSlot, TabTrigger } from 'expo-router/ui';

import { TAB_NAMES } from '@/components/tab-bar/tabs';

/** Every route file under its name, with an empty screen; those that only redirect are the real ones. */
const routes = Object.fromEntries(
  readdirSync('src/routes', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx$/.test(file))
    .map((file) => [file.replace(/\.tsx$/, ''), file.endsWith('_layout.tsx') ? () => <Stack /> : () => null]),
);
const TabBar = () => (
  <Tabs>
    <TabSlot />
    <TabList>
      {[...TAB_NAMES, 'hot', 'collections'].map((name) => (
        <TabTrigger key={name} name={name} href={`/(tabs)/${name}` as Href} />
      ))}
    </TabList>
  </Tabs>
);
const REDIRECTS = {
  '(tabs)/_layout': TabBar,
  '(tabs)/hot': require('@/routes/(tabs)/hot').default,
  '(tabs)/collections': require('@/routes/(tabs)/collections').default,
  '(profile)/change-password': require('@/routes/(profile)/change-password').default,
  '(profile)/edit-name': require('@/routes/(profile)/edit-name').default,
  '(profile)/liked': require('@/routes/(profile)/liked').default,
  'promo-codes': require('@/routes/promo-codes').default,
};

test.each([
  ['/', 'index'],
  ['/change-password', 'change-password'],
  ['/edit-name', 'edit-name'],
  ['/(profile)/change-password', 'change-password'],
  ['/(profile)/edit-name', 'edit-name'],
  ['/(profile)/liked', 'favorites'],
  ['/(auth)', '(auth)'],
  ['/hot?from=mail', '(tabs)/top'],
  ['/collections', '(tabs)/home/collections'],
  ['/promo-codes', '(tabs)/home/promo-codes'],
  ['/article/free-burger-days', 'article/[slug]'],
  ['/no/such/page', '+not-found'],
])('%s opens %s', (initialUrl, segments) => {
  const app = renderRouter({ ...routes, ...REDIRECTS }, { initialUrl });
  expect(app.getSegments().join('/') || 'index').toBe(segments);
  if (initialUrl.includes('?')) expect(app.getSearchParams()).toEqual({ from: 'mail' });
});
