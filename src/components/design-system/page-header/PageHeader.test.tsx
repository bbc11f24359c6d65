import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import type { ReactElement } from 'react';

import { useLogoConfig } from '@/stores/app-config-store';
import { useInfluencerModeStore } from '@/stores/influencer-mode-store';
import { InEnglish } from '@/testing/InEnglish';

import { InfluencerHeader } from './InfluencerHeader';
import { PageHeader } from './PageHeader';

jest.mock('expo-router', () => ({ useRouter: jest.fn() }));
jest.mock('@/stores/app-config-store', () => ({ useLogoConfig: jest.fn() }));

const push = jest.fn();
const show = (header: ReactElement) => render(<InEnglish>{header}</InEnglish>);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useRouter).mockReturnValue({ push } as never);
  jest.mocked(useLogoConfig).mockReturnValue({ imageUrl: null });
  push.mockClear();
});

test('the profile opens once for presses within three seconds', () => {
  show(<PageHeader />);
  const profile = screen.getByRole('button', { name: 'View Profile' });
  fireEvent.press(profile);
  jest.advanceTimersByTime(2000);
  fireEvent.press(profile);
  expect(push).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  fireEvent.press(profile);
  expect(push.mock.calls).toEqual([['/(tabs)/profile'], ['/(tabs)/profile']]);
});

test('a logo that does not load gives way to the name in type', () => {
  jest.mocked(useLogoConfig).mockReturnValue({ imageUrl: 'https://images.test/logo.png' });
  show(<PageHeader />);
  expect(screen.queryByText(/orvanta/)).toBeNull();
  act(() => screen.UNSAFE_getByType(Image).props.onError({ error: '404' }));
  expect(screen.getByText('Korvanta')).toBeTruthy();
});

test('the influencer header has no buttons and shows only in influencer mode', () => {
  show(<InfluencerHeader />);
  expect(screen.toJSON()).toBeNull();
  act(() => useInfluencerModeStore.getState().set(true));
  expect(screen.getByLabelText('Korvanta')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
