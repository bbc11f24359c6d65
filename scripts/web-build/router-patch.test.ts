import { posix } from 'node:path';

import { transformFileSync } from '@babel/core';

import routerPatch from './router-patch';

test('names of routes keep the order that the router would give them', () => {
  const names = [
    '(tabs)>home',
    '(tabs)>home>index',
    '(auth)',
    '_sitemap',
    '+not-found',
    'deal/[asin]',
    'deal/index',
    'deal-slide',
    'deal>Index',
    'deal>index',
    'deal2',
    'deals',
    'Home',
    'home',
  ];
  expect([...names].sort(routerPatch.compareNames)).toEqual(
    [...names].sort((one, other) => one.localeCompare(other, 'en')),
  );
});

const FOLDER = 'expo-router/build/fork';

/** As the patch leaves it. Jest itself loads the router as it is. */
function loadPatched(name: string) {
  const file = require.resolve(`${FOLDER}/${name}`);
  const patched = transformFileSync(file, { babelrc: false, configFile: false, plugins: [routerPatch] });
  const load = (other: string) =>
    jest.requireActual(other.startsWith('.') ? posix.join(FOLDER, other) : other);
  const library: Record<string, (...input: unknown[]) => unknown> = {};
  new Function('exports', 'require', patched!.code!)(library, load);
  return library;
}

test('an address leads where the router would take it', () => {
  const tabs = {
    home: { path: 'home', screens: { index: '', 'shelf/[slug]': 'shelf/:slug' } },
    blog: 'blog',
  };
  const screens = {
    '(tabs)': { path: '(tabs)', initialRouteName: 'home', screens: tabs },
    'deal/[asin]': 'deal/:asin',
    '[shop]/index': ':shop',
    '+not-found': '*not-found',
  };
  const config = { screens: { __root: { path: '', screens } } };
  const addresses = [
    '/',
    '/home',
    '/(tabs)/home?from=mail',
    '/home/shelf/toys',
    '/deal/B01',
    '/acme',
    '/a/b',
    '/(tabs)',
  ];
  const { getStateFromPath } = loadPatched('getStateFromPath');
  const original = jest.requireActual(`${FOLDER}/getStateFromPath`);
  for (const address of addresses)
    expect([address, getStateFromPath!(address, config)]).toEqual([
      address,
      original.getStateFromPath(address, config),
    ]);
});
