import { presentersOf } from './toastPresenters';

test('a pressed action runs once and takes its toast away', () => {
  const show = jest.fn(() => 7);
  const dismiss = jest.fn();
  const onPress = jest.fn();
  const { success } = presentersOf(Object.assign(jest.fn(), { success: show, error: jest.fn(), dismiss }));
  success('Saved', { duration: 0, action: { label: 'Undo', onPress } });
  expect(show).toHaveBeenCalledWith('Saved', {
    duration: 0,
    action: { label: 'Undo', onClick: expect.any(Function) },
  });
  const [, { action }] = show.mock.lastCall as unknown as [string, { action: { onClick: () => void } }];
  expect(onPress).not.toHaveBeenCalled();
  action.onClick();
  action.onClick();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(dismiss.mock.calls).toEqual([[7]]);
});
