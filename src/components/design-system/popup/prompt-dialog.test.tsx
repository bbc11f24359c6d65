import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';

import { PromptDialog, type PromptDialogProps } from './prompt-dialog';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const isUp = () => screen.queryByText('Question') !== null;

function show(props: Partial<PromptDialogProps>) {
  const dialog = (visible: boolean) => (
    <PromptDialog onRequestClose={() => {}} {...props} visible={visible}>
      <Text>Question</Text>
    </PromptDialog>
  );
  const { rerender } = render(dialog(true));
  return (visible: boolean) => rerender(dialog(visible));
}

test('the dialog stays up until it has faded, however quickly it is opened again', async () => {
  const setVisible = show({});
  await pass(200);
  setVisible(false);
  await pass(100);
  expect(isUp()).toBe(true);
  setVisible(true);
  await pass(400);
  expect(isUp()).toBe(true);
  setVisible(false);
  setVisible(true);
  setVisible(false);
  await pass(200);
  expect(isUp()).toBe(false);
});

test('a closing dialog asks nobody to close it', async () => {
  const onRequestClose = jest.fn();
  const setVisible = show({ onRequestClose });
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  setVisible(false);
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

test.each<[string, Partial<PromptDialogProps>, string[]]>([
  ['does nothing', {}, []],
  ['closes when that is allowed', { dismissOnScrimPress: true }, ['close']],
])('a tap beside the card %s', (_, props, expected) => {
  const calls: string[] = [];
  show({ ...props, onRequestClose: () => calls.push('close') });
  fireEvent(screen.getByTestId('prompt-dialog-scrim', { includeHiddenElements: true }), 'responderRelease');
  expect(calls).toEqual(expected);
});
