import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';

import { isSecondHalf } from '@/lib/navigation/doublePress';
import { renderScreen } from '@/testing/renderScreen';

import { ActionMenuSheet } from './action-menu-sheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/** A menu whose caller closes and opens it, as a screen would. */
async function openMenu() {
  const share = jest.fn();
  const onClose = jest.fn(() => setVisible(false));
  const menu = (visible: boolean) => (
    <ActionMenuSheet
      visible={visible}
      onClose={onClose}
      actions={[{ key: 'share', label: 'Share', onPress: share }]}
      cancelLabel="Cancel"
      testID="menu"
    />
  );
  const { rerender, unmount } = renderScreen(menu(true));
  const setVisible = (visible: boolean) => rerender(menu(visible));
  await pass(1000);
  return { share, onClose, setVisible, unmount };
}

const choose = () => fireEvent.press(screen.getByRole('button', { name: 'Share' }));
const isUp = () => screen.queryByTestId('menu') !== null;

test('a chosen action runs once, when the sheet is gone', async () => {
  const { share, onClose } = await openMenu();
  choose();
  expect(onClose).toHaveBeenCalledTimes(1);
  await pass(100);
  expect([isUp(), share.mock.calls.length]).toEqual([true, 0]);
  await pass(500);
  expect([isUp(), share.mock.calls.length]).toEqual([false, 1]);
});

test('the second half of the press that closes it does nothing beneath, even before it is gone', async () => {
  const { setVisible } = await openMenu();
  isSecondHalf({ x: 30, y: 40, at: 0 });
  setVisible(false);
  expect([isUp(), isSecondHalf({ x: 30, y: 40, at: 130 })]).toEqual([true, true]);
});

test('a sheet opened again while it closes stays, and keeps the chosen action until it is gone', async () => {
  const { share, setVisible } = await openMenu();
  choose();
  await pass(100);
  setVisible(true);
  await pass(1000);
  expect([isUp(), share.mock.calls.length]).toEqual([true, 0]);
  setVisible(false);
  await pass(500);
  expect([isUp(), share.mock.calls.length]).toEqual([false, 1]);
});

test.each([
  ['cancel', () => fireEvent.press(screen.getByTestId('menu-cancel'))],
  ['the backdrop', () => fireEvent.press(screen.getByTestId('menu-backdrop'))],
  ['the back button', () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')],
])('%s closes without an action, also one that was chosen before', async (_, leave) => {
  const { share, onClose, setVisible } = await openMenu();
  choose();
  setVisible(true);
  await pass(50);
  leave();
  expect(onClose).toHaveBeenCalledTimes(2);
  await pass(500);
  expect([isUp(), share.mock.calls.length]).toEqual([false, 0]);
});

test('a sheet that is taken away takes its chosen action with it', async () => {
  const { share, unmount } = await openMenu();
  choose();
  unmount();
  await pass(500);
  expect(share).not.toHaveBeenCalled();
});
