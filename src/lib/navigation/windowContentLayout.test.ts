import { getWindowContentLayout, type Insets } from './windowContentLayout';

const WINDOW = { width: 390, height: 844 };
const strip = (x: number, y: number, width: number, height: number) => ({ x, y, width, height });
const insets = (sides: Partial<Insets>): Insets => ({ top: 0, right: 0, bottom: 0, left: 0, ...sides });

const LEFT = insets({ top: 10, left: 44 });
const leftStatus = strip(0, 0, 44, 300);
const nearBottom = strip(0, 700, 100, 100);

test.each([
  [
    'no geometry',
    null,
    insets({ top: 24, bottom: 16 }),
    { headerTopInset: 24, indicatorTop: 24, sideStatus: false },
  ],
  [
    'a bar across the top',
    { ...WINDOW, statusBar: strip(0, 0, 390, 24), occlusions: [] },
    insets({ top: 24 }),
    { headerTopInset: 24, sideStatus: false },
  ],
  [
    'a status bar down the left side',
    { ...WINDOW, statusBar: leftStatus, occlusions: [] },
    LEFT,
    {
      headerTopInset: 16,
      contentInsets: insets({ top: 10 }),
      bottomInsets: insets({ top: 10 }),
      indicatorTop: 300,
    },
  ],
  [
    'the same with something near the bottom',
    { ...WINDOW, statusBar: leftStatus, occlusions: [nearBottom] },
    LEFT,
    { contentInsets: insets({ top: 10 }), bottomInsets: LEFT },
  ],
  [
    'a snapshot of another window',
    { width: 391, height: 844, statusBar: leftStatus, occlusions: [] },
    LEFT,
    { sideStatus: false },
  ],
])('%s', (_, geometry, given, expected) => {
  expect(getWindowContentLayout(geometry, WINDOW, given)).toMatchObject(expected);
});

test.each([
  ['enough room', 64, 700, { side: 'right', width: 64, top: 212, bottom: 12 }],
  ['too narrow', 63, 700, null],
  ['just high enough', 64, 200 + 12 + 332, { side: 'right', width: 64, top: 212, bottom: 12 }],
  ['too low', 64, 200 + 12 + 331, null],
])('a rail beside the content: %s', (_, width, height, rail) => {
  const window = { width: 390, height };
  const statusBar = strip(390 - width, 0, width, 200);
  const layout = getWindowContentLayout(
    { ...window, statusBar, occlusions: [] },
    window,
    insets({ right: width }),
    true,
  );
  expect(layout.sideNavigation).toEqual(rail);
});
