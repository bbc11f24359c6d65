import * as constants from '.';

test('no two entries share a key', () => {
  const tables = Object.entries(constants).filter(([name]) => name.startsWith('STORAGE_KEYS_'));
  const keys = tables.flatMap(([, table]) => Object.values(table as Record<string, string>));
  expect(keys.length).toBeGreaterThan(50);
  expect(new Set(keys).size).toBe(keys.length);
});

test('built keys and addresses', () => {
  expect(constants.buildCollectionSectionKey('deals', 2)).toBe('collection_section:slug:deals:page:2');
  expect(constants.buildUrl('/b', 'https://api.example/v1/a')).toBe('https://api.example/b');
  expect(constants.buildUrl('b', 'https://api.example/v1/a')).toBe('https://api.example/v1/b');
});
