/*
 * Runs `getOrCreateReferralCode` against a fake client that is told which code is held, which
 * codes are taken and whether an insert is refused.
 */
import { getOrCreateReferralCode, type ReferralCode } from '.';

interface Backend {
  held?: ReferralCode;
  taken?: RegExp;
  refusesInsert?: boolean;
}

/**
 * The default pattern matches only an empty text, so every generated code is free.
 */
function clientOf({ held, taken = /^$/, refusesInsert }: Backend) {
  // The builder steps return the same object, so they chain in any order; `limit` ends a read and
  // `insert` a write.
  const query = {
    select: () => query,
    eq: () => query,
    order: () => query,
    limit: async () => ({ data: held ? [held] : [] }),
    insert: async () => ({ error: refusesInsert && { message: 'refused' } }),
  };
  const rpc = async (_: string, { codes }: { codes: string[] }) => ({
    data: codes.filter((code) => taken.test(code)).map((code) => ({ code })),
  });
  return { from: () => query, rpc } as never;
}

const OLD = { code: '3fa9c1', version: null };

// For the first free number, ana, ana0 to ana9 and ana00 to ana04 are taken, which leaves ana05.
test.each<[string, Backend, string, RegExp, number | null]>([
  ['a long name is cut', {}, 'Sunflowerfield Jones', /^sunflowe$/, 2],
  ['a name without usable letters', {}, 'ÄÖÜ', /^user$/, 2],
  ['the first free number', { taken: /^ana(\d|0[0-4])?$/ }, 'Ana', /^ana05$/, 2],
  ['every number taken', { taken: /./ }, 'Ana', /^ana[\da-f]{4}$/, 2],
  ['no name', {}, '', /^[\da-f]{6}$/, 1],
  ['an old code is replaced', { held: OLD }, 'Ana', /^ana$/, 2],
  ['and kept when that fails', { held: OLD, refusesInsert: true }, 'Ana', /^3fa9c1$/, null],
  ['a named code stays', { held: { code: 'mia', version: 2 } }, 'Ana', /^mia$/, 2],
])('%s', async (_, backend, name, code, version) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(await getOrCreateReferralCode(clientOf(backend), 'id', name)).toEqual({
    code: expect.stringMatching(code),
    version,
  });
});
