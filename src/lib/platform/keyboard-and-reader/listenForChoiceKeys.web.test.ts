/** @jest-environment jsdom */
import { listenForChoiceKeys } from './listenForChoiceKeys.web';

test('the space bar presses what is chosen, once, and leaves buttons to the browser', () => {
  listenForChoiceKeys();
  document.body.innerHTML = '<div role="radio"></div><button role="tab"></button><div></div>';
  const clicks = [...document.body.children].map((element) => {
    const onClick = jest.fn();
    element.addEventListener('click', onClick);
    for (const repeat of [false, true]) {
      element.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', repeat, bubbles: true }));
    }
    return onClick.mock.calls.length;
  });
  expect(clicks).toEqual([1, 0, 0]);
});
