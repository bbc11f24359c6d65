/** @jest-environment jsdom */
import { guideReader } from './guideReader.web';

let stop: () => void;
beforeEach(() => {
  jest.useFakeTimers();
  stop = guideReader();
});
afterEach(() => stop());

const rest = () => jest.advanceTimersByTimeAsync(1000);

test('reused rows are read as they are shown, once the list rests', async () => {
  const row = (name: string, top: number) =>
    `<div style="position: absolute; flex-direction: column; left: 0px; top: ${top}px">${name}</div>`;
  document.body.innerHTML = `<div>${row('a', 1000)}${row('b', 200)}${row('c', 300)}</div>`;
  const list = document.body.firstElementChild!;
  const told = () =>
    list
      .getAttribute('aria-owns')
      ?.split(' ')
      .map((id) => document.getElementById(id)!.textContent);
  await rest();
  expect(told()).toEqual(['b', 'c', 'a']);

  (list.children[1] as HTMLElement).style.top = '1100px';
  for (let frame = 0; frame < 20; frame++) {
    await jest.advanceTimersByTimeAsync(100);
    list.dispatchEvent(new Event('scroll'));
  }
  expect(told()).toEqual(['b', 'c', 'a']);
  await rest();
  expect(told()).toEqual(['c', 'a', 'b']);

  (list.children[0] as HTMLElement).style.top = '0px';
  (list.children[1] as HTMLElement).style.top = '100px';
  await rest();
  expect(told()).toBeUndefined();
});

test('only drawings that say nothing are passed over, also those that come later', async () => {
  await rest();
  document.body.innerHTML = '<svg></svg><svg aria-label="Korvanta"></svg><svg><text>$5</text></svg>';
  await rest();
  const hidden = [...document.body.children].map((drawing) => drawing.hasAttribute('aria-hidden'));
  expect(hidden).toEqual([true, false, false]);
});
