import { act, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';

import { isSecondHalf } from '@/lib/navigation/doublePress';
import { askOverlaysToGiveWay } from '@/lib/navigation/giveWay';
import { BottomSheetModalProvider } from '@/lib/platform/sheetProvider';
import { renderScreen } from '@/testing/renderScreen';

import { AppBottomSheet } from './AppBottomSheet';

let mockReachBottom: () => void;

jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));
// Only the gliding is replaced: the fault lies between the library's modal and its portal.
jest.mock('@gorhom/bottom-sheet/lib/commonjs/components/bottomSheet', () => ({
  __esModule: true,
  default: ({ children, onClose }: { children: unknown; onClose: () => void }) => {
    mockReachBottom = onClose;
    return children;
  },
}));

function Screen({ isClosing }: { isClosing: boolean }) {
  // The sheet arrives below after its screen has been drawn again, and before that drawing's effects.
  useLayoutEffect(() => {
    if (isClosing) mockReachBottom();
  }, [isClosing]);
  return (
    <BottomSheetModalProvider>
      <AppBottomSheet visible={!isClosing} onClose={() => {}}>
        <Text>Price alert</Text>
      </AppBottomSheet>
    </BottomSheetModalProvider>
  );
}

test('a sheet that is redrawn as it closes leaves nothing over the app', async () => {
  renderScreen(<Screen isClosing={false} />);
  await screen.findByText('Price alert');
  await act(async () => screen.rerender(<Screen isClosing />));
  expect(screen.queryByText('Price alert', { includeHiddenElements: true })).toBeNull();
});

test('a double press that opens a sheet, or closes it, does so with its first half', async () => {
  const start = performance.now();
  const pressAt = (at: number) => isSecondHalf({ x: 30, y: 40, at: start + at });
  renderScreen(<Screen isClosing />);
  expect(pressAt(0)).toBe(false);
  screen.rerender(<Screen isClosing={false} />);
  expect(pressAt(150)).toBe(true);
  await screen.findByText('Price alert');
  expect(pressAt(60_000)).toBe(false);
  screen.rerender(<Screen isClosing />);
  expect(pressAt(60_150)).toBe(true);
});

test('screen readers reach the page, or the last sheet over it', async () => {
  const drawn = (...open: string[]) => (
    <BottomSheetModalProvider>
      <Text>Deal</Text>
      {['Comments', 'Sign in'].map((name) => (
        <AppBottomSheet key={name} visible={open.includes(name)} onClose={() => {}}>
          <Text>{name}</Text>
        </AppBottomSheet>
      ))}
    </BottomSheetModalProvider>
  );
  const read = () => ['Deal', 'Comments', 'Sign in'].filter((text) => screen.queryByText(text));

  renderScreen(drawn('Comments'));
  await screen.findByText('Comments');
  expect(read()).toEqual(['Comments']);
  screen.rerender(drawn());
  await act(async () => mockReachBottom());
  expect(read()).toEqual(['Deal']);
  screen.rerender(drawn('Comments', 'Sign in'));
  await screen.findByText('Sign in');
  expect(read()).toEqual(['Sign in']);
});

test.each([
  ['a sheet closes', {}, 1],
  ['one that must not be left stays', { dismissible: false }, 0],
  ['the wheel closes', { dismissible: false, givesWay: true }, 1],
])('%s when a link opens a screen', async (_, options, closings) => {
  const close = jest.fn();
  renderScreen(
    <BottomSheetModalProvider>
      <AppBottomSheet visible onClose={close} {...options}>
        <Text>Price alert</Text>
      </AppBottomSheet>
    </BottomSheetModalProvider>,
  );
  await screen.findByText('Price alert');
  act(askOverlaysToGiveWay);
  expect(close).toHaveBeenCalledTimes(closings);
});
