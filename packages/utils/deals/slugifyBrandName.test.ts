import { slugifyBrandName } from './slugifyBrandName';

test.each([
  ['Arm & Hammer', 'arm-and-hammer'],
  ["L'Oréal Paris", 'loreal-paris'],
  ['Black+Decker', 'blackdecker'],
  ['--Foo  Bar--', 'foo-bar'],
  ['無印良品', ''],
])('%s', (name, slug) => expect(slugifyBrandName(name)).toBe(slug));
