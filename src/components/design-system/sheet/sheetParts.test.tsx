import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { fireEvent, screen } from '@testing-library/react-native';

import { isSecondHalf } from '@/lib/navigation/doublePress';
import { renderScreen } from '@/testing/renderScreen';

import { ClosingSheetScrim } from './sheetParts';

const mockClose = jest.fn();
jest.mock('@gorhom/bottom-sheet', () => ({ useBottomSheet: () => ({ close: mockClose }) }));

test('a screen reader closes a sheet by the scrim, whose middle the sheet covers', () => {
  const position = { get: () => 0 } as BottomSheetBackdropProps['animatedIndex'];
  renderScreen(<ClosingSheetScrim animatedIndex={position} animatedPosition={position} />);
  fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityAction', {
    nativeEvent: { actionName: 'activate' },
  });
  expect(mockClose).toHaveBeenCalledTimes(1);
});

test('the double press that closes a sheet opens nothing beneath', () => {
  const position = { get: () => 0 } as BottomSheetBackdropProps['animatedIndex'];
  renderScreen(<ClosingSheetScrim animatedIndex={position} animatedPosition={position} />);
  isSecondHalf({ x: 30, y: 40, at: 0 });
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(isSecondHalf({ x: 30, y: 40, at: 250 })).toBe(true);
});
