/* eslint-disable @typescript-eslint/no-require-imports */
const { PluralRules } = Intl;
afterEach(() => Object.assign(Intl, { PluralRules }));

test.each(['en', 'es', 'de'])('an engine without plural rules counts as people do: %s', (locale) => {
  const counts = [0, 1, 1.5, 2, 11, 21, 101];
  const expected = counts.map((count) => new PluralRules(locale).select(count));

  Object.assign(Intl, { PluralRules: undefined });
  jest.isolateModules(() => require('./intl'));

  expect(counts.map((count) => new Intl.PluralRules(locale).select(count))).toEqual(expected);
});
