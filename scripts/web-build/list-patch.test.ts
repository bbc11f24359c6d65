import { transformFileSync } from '@babel/core';
import { ConsecutiveNumbers } from '@shopify/flash-list/dist/recyclerview/helpers/ConsecutiveNumbers';

import listPatch from './list-patch';

type Library = typeof import('@shopify/flash-list/dist/recyclerview/RenderStackManager');

/** As the patch leaves it. Jest itself would not notice that the patch has changed. */
function loadPatchedLibrary() {
  const file = require.resolve('@shopify/flash-list/dist/recyclerview/RenderStackManager');
  const patched = transformFileSync(file, {
    sourceFileName: file,
    babelrc: false,
    configFile: false,
    plugins: [listPatch, '@babel/plugin-transform-modules-commonjs'],
  });
  const library = {} as Library;
  new Function('exports', patched!.code!)(library);
  return library;
}

test('a list that becomes shorter keeps no cell beyond its end', () => {
  const cells = new (loadPatchedLibrary().RenderStackManager)();
  const draw = (rows: string, first: number, last: number) =>
    cells.sync(
      (index) => rows.charAt(index),
      () => 'row',
      new ConsecutiveNumbers(first, last),
      rows.length,
    );

  draw('abcd', 1, 3);
  draw('bd', 0, 0);

  const drawn = [...cells.getRenderStack().values()];
  expect(drawn.map(({ index, stableId }) => [index, stableId])).toEqual([
    [0, 'b'],
    [1, 'd'],
  ]);
});
