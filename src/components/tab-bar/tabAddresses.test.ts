import { getStateFromPath } from 'expo-router/build/link/linking';

import { withQuickTabAddresses } from './TabAddresses';

const config = {
  screens: {
    __root: {
      path: '',
      screens: {
        '(tabs)': {
          path: '(tabs)',
          screens: { home: { path: 'home', screens: { index: '', collections: 'collections' } }, top: 'top' },
        },
        home: 'home',
        deal: 'deal/:asin',
      },
    },
    notFound: '*not-found',
  },
};

test('finds tabs as the router does, once each, and leaves other addresses to it', () => {
  const asked: string[] = [];
  const linking = withQuickTabAddresses({
    prefixes: [],
    config,
    getStateFromPath(path, options) {
      asked.push(path);
      return getStateFromPath(path, options as never);
    },
  });
  const paths = ['/(tabs)/home', '/(tabs)/top', '/(tabs)/home', '/(tabs)/home/collections', '/deal/B01?a=1'];
  for (const path of paths) {
    expect(linking.getStateFromPath?.(path, config)).toEqual(getStateFromPath(path, config as never));
  }
  expect(asked).toEqual(['/(tabs)/home', '/(tabs)/top', '/(tabs)/home/collections', '/deal/B01?a=1']);
});
