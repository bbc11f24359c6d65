/** @jest-environment jsdom */
import type { holdPage, notePage } from './holdPage.web';

const navigation = new EventTarget();
Object.assign(window, { navigation });
const service = jest.requireActual<{ holdPage: typeof holdPage; notePage: typeof notePage }>(
  './holdPage.web',
);

const heard: string[] = [];
const open = (name: string) =>
  service.holdPage({
    onBack: () => heard.push(`${name} back`),
    onPageLeft: () => heard.push(`${name} left`),
  });

afterEach(() => heard.splice(0));

/** Whether the page stays. */
function pressBack({ canStay }: { canStay: boolean }) {
  const step = new Event('navigate', { cancelable: canStay });
  return !navigation.dispatchEvent(Object.assign(step, { navigationType: 'traverse', userInitiated: true }));
}

test('Back is for the overlay opened last, and once none is open, for the page', () => {
  const closeSheet = open('sheet');
  const closeDialog = open('dialog');
  expect(pressBack({ canStay: true })).toBe(true);
  closeDialog();
  expect(pressBack({ canStay: true })).toBe(true);
  expect(pressBack({ canStay: false })).toBe(false);
  closeSheet();
  expect(pressBack({ canStay: true })).toBe(false);
  expect(heard).toEqual(['dialog back', 'sheet back']);
});

test.each([
  ['the browser has gone back', '/article/caf%C3%A9', '/article/café', ['dialog left', 'sheet left']],
  ['it has, to an address that is damaged', '/100%', '/100%', ['dialog left', 'sheet left']],
  [
    'it has, between two searches',
    '/search?a=two%20words&b=%23',
    '/search?a=two+words&b=%23&c=undefined',
    ['dialog left', 'sheet left'],
  ],
  ['the app moves by itself, ahead of the address', '/home', '/top', []],
  ['the app searches for something else', '/search?a=1', '/search?a=2', []],
  ['the app searches for the same again', '/search?a=1', '/search?a=1&b=undefined', []],
])('%s', (_, address, page, expected) => {
  service.notePage('/search?a=1');
  const close = [open('sheet'), open('dialog')];
  window.history.replaceState(null, '', address);
  service.notePage(page);
  close.forEach((end) => end());
  expect(heard).toEqual(expected);
});
