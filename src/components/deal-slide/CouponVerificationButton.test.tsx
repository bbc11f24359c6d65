import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderScreen } from '@/testing/renderScreen';
import { api, type PromoCheck } from '@korvanta/api';

import { CouponVerificationButton, type CouponVerificationButtonProps } from './CouponVerificationButton';

jest.mock('@/lib/logger', () => ({ LOG_CONTEXTS: {}, logger: { warn() {}, error() {} } }));
jest.useFakeTimers();

const verify = jest.spyOn(api.promo, 'verify');
const settle = () => act(() => jest.advanceTimersByTimeAsync(10));
const manual = (hours: number) => ({
  bitwiseType: 2048,
  lastVerifiedPromo: new Date(Date.now() - hours * 3_600_000).toISOString(),
});
const button = (props: Partial<CouponVerificationButtonProps>) => (
  <CouponVerificationButton asin="B01" code="SAVE" onCopyAndOpen={async () => true} {...props} />
);
const works = async () => ({ valid: true });

test.each([
  ['a code that works', {}, works, 'Verified Promo. Copied: SAVE'],
  ['a code that ran out', {}, async () => ({ valid: false }), 'Invalid Promo. Copy Code: SAVE'],
  ['a check that failed', {}, () => Promise.reject(new Error('down')), 'Copied: SAVE'],
  [
    'a clipboard that refuses',
    { onCopyAndOpen: async () => false },
    works,
    'Verified Promo. Copy Code: SAVE',
  ],
  ['entered by hand an hour ago', manual(1), works, 'Verified 1h ago. Copied: SAVE'],
  ['and three hours ago', manual(3), works, 'User Verified. Copied: SAVE'],
  ['and confirmed then', { ...manual(3), verifierVerified: true }, works, 'Verified 3h ago. Copied: SAVE'],
])('%s, after a press', async (_, props, answer, spoken) => {
  verify.mockImplementation(answer);
  renderScreen(button(props));
  await settle();
  fireEvent.press(screen.getByTestId('coupon-verification-button'));
  await settle();
  expect(screen.getByLabelText(spoken)).toBeTruthy();
});

test('a verdict that arrives late does not show for another code', async () => {
  const answers: ((check: PromoCheck) => void)[] = [];
  verify.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  renderScreen(button({}));
  screen.rerender(button({ code: 'OTHER' }));
  answers[0]?.({ valid: false });
  await settle();
  expect(screen.getByLabelText('Checking...: OTHER')).toBeTruthy();
});
