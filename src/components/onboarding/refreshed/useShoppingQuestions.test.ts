import { act, renderHook } from '@testing-library/react-native';

import { shoppingPreferencesStorage } from '@/lib/preferences/preferencesStorage';

import { useShoppingQuestions } from './useShoppingQuestions';
import type { TutorialFlow } from '../shared/useTutorialFlow';

jest.mock('@/lib/supabase', () => ({ supabase: {} }));
jest.mock('@/hooks/useAuth', () => ({ useAuth: () => ({ user: null }) }));
jest.mock('@/hooks/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }));

test('an answer that cannot be saved says so and stays, and skipping goes on', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(shoppingPreferencesStorage, 'saveAnswer').mockImplementation(() => {
    throw new Error('The device is full');
  });
  const handleNext = jest.fn();
  const flow = { slide: { step: 'favorite_stores' }, handleNext } as unknown as TutorialFlow;
  const { result } = renderHook(() => useShoppingQuestions(flow));

  await act(async () => result.current.onContinue());
  expect(result.current.saveError).toBe(true);
  expect(handleNext).not.toHaveBeenCalled();

  await act(async () => result.current.onSkip());
  expect(result.current.saveError).toBe(false);
  expect(handleNext).toHaveBeenCalledTimes(1);
});
