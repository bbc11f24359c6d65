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
