import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { resolveEnglishMessage } from '@/lib/locale';

import { DESIGN_SYSTEM_CATALOG, DESIGN_SYSTEM_CATEGORIES, getDesignSystemEntry } from './designSystemCatalog';
import { DESIGN_SYSTEM_USAGE_KEYS, getDesignSystemUsageKeys } from './designSystemUsage';
import { hasExample } from '../examples/registry';

const slugs = DESIGN_SYSTEM_CATALOG.map(({ slug }) => slug);

test('the catalog holds every entry once, by category', () => {
  expect(new Set(slugs).size).toBe(27);
  expect(
    DESIGN_SYSTEM_CATEGORIES.map(
      (category) => DESIGN_SYSTEM_CATALOG.filter((entry) => entry.category === category).length,
    ),
  ).toEqual([2, 10, 7, 8]);
  expect(Object.keys(DESIGN_SYSTEM_USAGE_KEYS)).toEqual(slugs);
});

test.each([
  ['toast', 'toast', 5],
  ['Toast', undefined, undefined],
  ['constructor', undefined, undefined],
  ['', undefined, undefined],
])('looking up "%s"', (text, slug, usages) => {
  expect(getDesignSystemEntry(text)?.slug).toBe(slug);
  expect(getDesignSystemUsageKeys(text)?.length).toBe(usages);
});

test('every message key has its English text', () => {
  const keys = DESIGN_SYSTEM_CATALOG.flatMap((entry) => [
    entry.nameKey,
    entry.summaryKey,
    ...entry.whenToUseKeys,
    ...entry.accessibilityKeys,
    entry.adoption.journeyKey,
    entry.adoption.followUpKey,
    ...(getDesignSystemUsageKeys(entry.slug) ?? []),
  ]);
  expect(keys.filter((key) => !resolveEnglishMessage(`native.designSystem.${key}`))).toEqual([]);
});

test('a component that can be tried is where its entry says', () => {
  const kit = join(__dirname, '..');
  const missing = DESIGN_SYSTEM_CATALOG.filter(({ slug }) => hasExample(slug))
    .flatMap((entry) => entry.implementationSources)
    .filter((source) => !source.startsWith('@korvanta/'))
    .map((source) => join(kit, source.replace('@/', '../../')))
    .filter((source) => !['.ts', '.tsx'].some((extension) => existsSync(source + extension)));
  expect(missing).toEqual([]);
});
