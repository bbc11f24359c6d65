import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { InEnglish } from '@/testing/InEnglish';

import { RetailerAction, type RetailerActionProps } from './RetailerAction';

const show = (props: Partial<RetailerActionProps>) =>
  render(
    <InEnglish>
      <RetailerAction retailerName="Walmart" onPress={() => {}} {...props} />
    </InEnglish>,
  );

test('a hand-off runs once, however often the button is pressed, and a failed one can be tried again', async () => {
  let fail = (_: Error) => {};
  const onPress = jest.fn(() => new Promise((_, reject) => (fail = reject)));
  show({ onPress });
  const button = screen.getByRole('button', { name: 'View on Walmart' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Loading...' })).toBeBusy();

  await act(async () => fail(new Error('offline')));
  fireEvent.press(screen.getByRole('button', { name: 'View on Walmart' }));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each<[string, Partial<RetailerActionProps>, number]>([
  ['View on Walmart (Deal Expired)', { expired: true }, 1],
  ['Copy code & open', { label: 'Copy code & open' }, 1],
  ['Loading...', { loading: true }, 0],
  ['View on Walmart', { disabled: true }, 0],
])('%s', async (name, props, presses) => {
  const onPress = jest.fn();
  show({ ...props, onPress });
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
