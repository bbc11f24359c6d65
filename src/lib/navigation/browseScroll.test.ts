import {
  browseScrollPositions,
  clearBrowseScrollPositions,
  createBrowseScrollRestoration,
  getBrowseScrollPosition,
  saveBrowseScrollPosition,
} from './browseScroll';

const PAGE = { contentLength: 20, hasMore: true };

function listLeftAt(offset: number) {
  saveBrowseScrollPosition('list', offset);
  return createBrowseScrollRestoration('list', browseScrollPositions, { maxRestoreAttempts: 3 });
}

beforeEach(clearBrowseScrollPositions);

test('the place saved longest ago makes room, and nonsense is not saved', () => {
  for (let key = 0; key < 50; key++) saveBrowseScrollPosition(String(key), key);
  saveBrowseScrollPosition('0', 7);
  saveBrowseScrollPosition('new', 1);
  saveBrowseScrollPosition('2', NaN);
  expect(['0', '1', '2'].map(getBrowseScrollPosition)).toEqual([7, undefined, 2]);
});

test('a list is sent to its place with each page until it is there, and saves nothing on its way', () => {
  const list = listLeftAt(2000);
  expect(list.handleContentReady({ ...PAGE, contentLength: 0 })).toEqual({});
  expect(list.handleContentReady(PAGE)).toEqual({ scrollToOffset: 2000 });
  list.handleScroll(1975);
  expect(list.handleContentReady(PAGE)).toEqual({ scrollToOffset: 2000 });
  list.handleScroll(1976);
  list.handleScroll(10);
  expect([list.handleContentReady(PAGE), getBrowseScrollPosition('list')]).toEqual([{}, 2000]);
});

test('it gives up after its attempts, and at the end of the list', () => {
  const stuck = listLeftAt(2000);
  expect([1, 2, 3, 4].map(() => stuck.handleContentReady(PAGE).scrollToOffset)).toEqual([
    2000,
    2000,
    2000,
    undefined,
  ]);
  const short = listLeftAt(2000);
  short.handleContentReady({ ...PAGE, hasMore: false });
  short.handleScroll(300);
  expect(short.isRestorePending()).toBe(false);
});

test('a drag takes over; under another key saving waits for the next one', () => {
  const list = listLeftAt(2000);
  list.handleScrollBeginDrag();
  list.handleScroll(40);
  list.setKey('sorted');
  list.handleScroll(0);
  expect(['list', 'sorted'].map(getBrowseScrollPosition)).toEqual([40, undefined]);
});
