import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type * as Constants from '.';

/** The package as an app loads it whose build supplied just these keys. */
function settingsOf(environment: Record<string, string>, pageOrigin?: string): typeof Constants {
  let settings = {} as typeof Constants;
  jest.isolateModules(() => {
    jest.doMock('./environment', () => ({ environment, pageOrigin }));
    settings = jest.requireActual('.');
  });
  return settings;
}

describe('getEnv', () => {
  const { getEnv } = settingsOf({ FIRST: '', SECOND: 'second' });

  test('an empty text counts as unset', () => {
    expect(getEnv(['FIRST', 'SECOND'], 'default')).toBe('second');
    expect(getEnv(['FIRST'], '')).toBe('');
  });

  test('fails with the keys it tried when there is no default', () => {
    expect(() => getEnv(['FIRST', 'THIRD'])).toThrow(
      new Error('Missing environment variable. Tried keys: FIRST, THIRD'),
    );
  });
});

test('an app without any settings finds every service where its page came from', () => {
  const settings = settingsOf({}, 'http://localhost:4401');
  expect(settings.API_BASE_URL).toBe('http://localhost:4401/rest');
  expect(settings.WEB_API_BASE_URL).toBe('http://localhost:4401/web');
  expect(settings.SUPABASE_URL).toBe('http://localhost:4401/supabase');
  expect(settings.COMMISSION_QUERY_DEFAULTS).toEqual({ showCommissionAndCC: true });
});

test('the build decides over the page, and a plain key serves where the public one is empty', () => {
  const settings = settingsOf(
    {
      NEXT_PUBLIC_SERVICES_ORIGIN: 'https://services.example/',
      NEXT_PUBLIC_WEB_URL: '',
      WEB_URL: 'https://web.example',
      BRIMFEN_USER_ID: 'user-7',
    },
    'http://localhost:4401',
  );
  expect(settings.SUPABASE_URL).toBe('https://services.example/supabase');
  expect(settings.WEB_API_BASE_URL).toBe('https://web.example');
  expect(settings.COMMISSION_QUERY_DEFAULTS).toEqual({ showCommissionAndCC: true, epcUserId: 'user-7' });
});

test.each([
  ['true', true],
  ['TRUE', false],
  ['1', false],
])('the filter switch set to %s', (text, on) => {
  expect(settingsOf({ ENABLE_NEW_FILTER_UI: text }).FEATURE_FLAGS.ENABLE_NEW_FILTER_UI).toBe(on);
});

test('a setting that is looked up reaches the running app', () => {
  const read = new Set<string>();
  const environment = new Proxy({}, { get: (_, key) => void read.add(String(key)) });
  settingsOf(environment);
  const app = join(__dirname, '../../src');
  for (const file of readdirSync(app, { recursive: true, encoding: 'utf8' })) {
    if (!/(?<!\.test)\.tsx?$/.test(file)) continue;
    for (const [, keys = ''] of readFileSync(join(app, file), 'utf8').matchAll(/getEnv\(\s*\[([^\]]*)/g)) {
      for (const key of keys.match(/\w+/g) ?? []) read.add(key);
    }
  }
  expect(read).toContain('NEXT_PUBLIC_REACHABILITY_URL');
  const passedOn: string[] = jest.requireActual('./public-env-keys.json');
  expect([...read].filter((key) => !passedOn.includes(key))).toEqual([]);
});

test('.env.example explains every setting', () => {
  const example = readFileSync(join(__dirname, '../../.env.example'), 'utf8');
  const keys: string[] = jest.requireActual('./public-env-keys.json');
  expect(keys.filter((key) => !new RegExp(`\\b${key}\\b`).test(example))).toEqual([]);
});
