import { act, fireEvent, screen } from '@testing-library/react-native';

import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { switchNativeMarketplace } from '@/stores/marketplace-store';
import { renderScreen } from '@/testing/renderScreen';

import { RegionSwitcherSheet } from './RegionSwitcherSheet';

jest.mock('@gorhom/bottom-sheet', () => ({
  BottomSheetScrollView: jest.requireActual('react-native').ScrollView,
}));
jest.mock('@/components/design-system/sheet/RouteBottomSheet', () => ({
  RouteBottomSheet: jest.requireActual('react-native').View,
}));
jest.mock('@/lib/platform/showSystemAlert', () => ({ showSystemAlert: jest.fn() }));
jest.mock('@/stores/marketplace-store', () => ({ switchNativeMarketplace: jest.fn() }));

test('a switch that fails says so and leaves the choice open', async () => {
  let fail = (_: Error) => {};
  const switching = jest.mocked(switchNativeMarketplace).mockReturnValue(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  renderScreen(<RegionSwitcherSheet />);
  const save = () => screen.getByTestId('region-save');
  expect(save()).toBeDisabled();
  fireEvent.press(screen.getByTestId('region-option-CA'));
  fireEvent.press(save());
  fireEvent.press(save());
  expect(switching.mock.calls).toEqual([['CA']]);
  expect(screen.getByTestId('region-option-DE')).toBeDisabled();

  await act(async () => fail(new Error('refused')));
  expect(showSystemAlert).toHaveBeenCalledWith(
    'Choose your region',
    'Could not save your region. Please try again.',
  );
  expect(save()).toBeEnabled();
});
