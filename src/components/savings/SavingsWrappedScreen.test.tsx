import { router } from 'expo-router';

import { askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { renderScreen } from '@/testing/renderScreen';

import { SavingsWrappedScreen } from './SavingsWrappedScreen';

jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: jest.fn() } }));
jest.mock('expo-router/react-navigation', () => ({ useIsFocused: () => true }));
jest.mock('@/hooks/useSavings', () => ({
  useSavings: () => ({ data: { year: 2020, total_savings: 90 } }),
}));

test('the receipt does not take back the screen that a tapped notification has just opened', () => {
  const { getByTestId } = renderScreen(<SavingsWrappedScreen />);
  getByTestId('savings-wrapped');
  askOverlaysToGiveWay();
  expect(router.back).not.toHaveBeenCalled();
});
