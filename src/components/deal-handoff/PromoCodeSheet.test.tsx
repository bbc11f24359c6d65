import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { renderScreen } from '@/testing/renderScreen';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

import { PromoCodeSheet, type PromoCodeSheetHandle } from './PromoCodeSheet';

jest.mock('expo-router', () => ({}));
jest.mock('./DynamicGuideSheet', () => ({ DynamicGuideSheet: () => null }));
jest.useFakeTimers();

const deal = { asin: 'B01' } as ProductDeal;
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));

async function pass(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 50)
    await act(() => jest.advanceTimersByTimeAsync(50));
}

function present() {
  const sheet = createRef<PromoCodeSheetHandle>();
  const [openStore, cancel] = [jest.fn(), jest.fn()];
  renderScreen(<PromoCodeSheet ref={sheet} onViewOnAmazon={openStore} onCountdownCancel={cancel} />);
  const again = () => act(() => sheet.current?.present(deal, 'SAVE20', 5));
  again();
  return {
    again,
    calls: () => ({ opened: openStore.mock.calls.length, cancelled: cancel.mock.calls.length }),
  };
}

test.each([
  ['left alone', [], { opened: 1, cancelled: 0 }],
  ['closed', ['promo-code-backdrop'], { opened: 0, cancelled: 1 }],
  [
    'closed, then the store pressed as it fades',
    ['promo-code-backdrop', 'promo-code-open-store'],
    { opened: 0, cancelled: 1 },
  ],
  [
    'the store pressed, then closed',
    ['promo-code-open-store', 'promo-code-backdrop'],
    { opened: 1, cancelled: 1 },
  ],
  ['the ticket pressed', ['promo-code-ticket'], { opened: 0, cancelled: 1 }],
])('in the last moment of the countdown: %s', async (_, presses, expected) => {
  const { calls } = present();
  await pass(4950);
  expect(screen.getByText('Opening Amazon in 1s...')).toBeTruthy();
  for (const testID of presses) await press(testID);
  await pass(1500);
  expect(calls()).toEqual(expected);
});

test('shown again while it closes, it counts anew and drops what was decided before', async () => {
  const { again, calls } = present();
  await pass(1000);
  await press('promo-code-open-store');
  again();
  await pass(4900);
  expect(calls().opened).toBe(0);
  await pass(600);
  expect(calls().opened).toBe(1);
});
