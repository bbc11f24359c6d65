import { partsOf } from './start-code';

const moduleOf = (file: string, kilobytes: number, importer?: string) => ({
  file,
  size: kilobytes * 1024,
  importer,
});

test('the parts of a start are named with the file of the app that brings it', () => {
  const parts = partsOf([
    moduleOf('node_modules/react/index.js', 10),
    moduleOf('src/components/home/Feed.tsx', 5),
    moduleOf('src/components/home/rows/Chart.tsx', 4, 'src/components/home/Feed.tsx'),
    moduleOf('node_modules/@plots/all/index.js', 1, 'src/components/home/rows/Chart.tsx'),
    moduleOf('node_modules/@plots/all/node_modules/curves/index.js', 50, 'node_modules/@plots/all/index.js'),
  ]);
  expect(parts).toEqual([
    { name: 'curves', size: 50, bringers: ['src/components/home/rows/Chart.tsx'] },
    { name: 'react', size: 10, bringers: [] },
    { name: 'src/components/home', size: 9, bringers: [] },
    { name: '@plots/all', size: 1, bringers: ['src/components/home/rows/Chart.tsx'] },
  ]);
});
