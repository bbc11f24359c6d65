import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Modal } from 'react-native';

import { ModalWindow } from './ModalWindow.ios';
import { useModalDismissAction } from './useModalDismissAction';

jest.useFakeTimers();
// The windows of the test before are gone by then.
beforeEach(() => void jest.runAllTimers());

const windows = () => screen.UNSAFE_getAllByType(Modal);
const open = () => windows().map(({ props }) => props.visible);

const Search = ({ found }: { found: boolean }) => (
  <>
    <ModalWindow visible={!found} />
    <ModalWindow visible={found} />
  </>
);

test('on iOS a window that takes the place of another opens once that is gone', () => {
  render(<Search found={false} />);
  expect(open()).toEqual([true, false]);
  screen.rerender(<Search found />);
  expect(open()).toEqual([false, false]);
  act(() => windows()[0]!.props.onDismiss());
  expect(open()).toEqual([false, true]);
});

test('a window that went with its screen holds up the next one for a second at most', () => {
  const Screens = ({ shown }: { shown: string }) => <ModalWindow key={shown} visible />;
  render(<Screens shown="a deal" />);
  expect(open()).toEqual([true]);
  screen.rerender(<Screens shown="the next one" />);
  expect(open()).toEqual([false]);
  act(() => jest.advanceTimersByTime(1000));
  expect(open()).toEqual([true]);
});

test('what a press in a window asks for waits until that is gone', () => {
  const share = jest.fn();
  function Menu() {
    const [visible, setVisible] = useState(true);
    const { queueAction, onDismiss } = useModalDismissAction(visible);
    const press = () => {
      queueAction(share);
      setVisible(false);
    };
    return <ModalWindow visible={visible} onRequestClose={press} onDismiss={onDismiss} />;
  }
  render(<Menu />);
  act(() => windows()[0]!.props.onRequestClose());
  expect([open(), share.mock.calls.length]).toEqual([[false], 0]);
  act(() => windows()[0]!.props.onDismiss());
  expect(share).toHaveBeenCalledTimes(1);
});
