/** @jest-environment jsdom */
import { addBackListener } from './backButton.web';

const press = (key: string) => window.dispatchEvent(new KeyboardEvent('keyup', { key, cancelable: true }));

test('Escape asks the listener added last first, and stops at the one that handles it', () => {
  const asked: string[] = [];
  const listen = (name: string, handled: boolean) => addBackListener(() => (asked.push(name), handled));
  const removeScreen = listen('screen', true);
  const removeSheet = listen('sheet', true);
  const removeHint = listen('hint', false);

  press('Enter');
  document.body.innerHTML = '<dialog open></dialog>';
  press('Escape');
  document.body.innerHTML = '';
  press('Escape');
  removeSheet();
  removeSheet();
  press('Escape');
  removeHint();
  removeScreen();
  press('Escape');

  expect(asked).toEqual(['hint', 'sheet', 'hint', 'screen']);
});
