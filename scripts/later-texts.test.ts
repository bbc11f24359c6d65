import vm from 'node:vm';

import { catalogFrom } from '@/lib/locale/catalogFrom';

import { takeLaterTexts } from './later-texts';

const TEXTS = {
  common: { retry: 'Retry' },
  'parts.tabs': { home: 'Home' },
  'parts.tabsGuide': { title: 'Tabs' },
  'badges.gold': { name: 'Gold' },
  'blog.post': { share: 'Share' },
};

test('the start keeps the texts that its code names, and a piece brings the others into the same catalog', () => {
  const modules = [
    { id: 0, file: 'src/lib/locale/messages/en/index.ts', factory: '' },
    {
      id: 1,
      file: 'src/lib/locale/messages/en/all.json',
      factory: `function(g,r,i,a,m){m.exports=${JSON.stringify(TEXTS)}}`,
    },
    {
      id: 2,
      file: 'src/Tabs.tsx',
      factory: 'use("parts.tabs"),t(\'common.retry\'),t(`badges.${kind}.name`)',
    },
  ];
  const code = takeLaterTexts(modules, ({ file }: { file: string }) => file)!;

  const kept = { exports: {} };
  vm.runInNewContext(`(${modules[1]!.factory})`)(null, null, null, null, kept);
  expect(Object.keys(kept.exports)).toEqual(['common', 'parts.tabs', 'badges.gold']);

  const catalog = catalogFrom([kept.exports]);
  vm.runInNewContext(code, { __r: () => ({ default: catalog }) });
  expect(catalog).toEqual(catalogFrom([TEXTS]));
});
