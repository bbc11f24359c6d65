import { act } from '@testing-library/react-native';

import { renderScreenHook } from '@/testing/renderScreen';

import { useEmailAuth } from './useEmailAuth';

const mockAsked: string[] = [];
jest.mock('@/lib/platform/showSystemAlert');
jest.mock('@/lib/supabase', () => {
  const refuse = (email: string) => {
    mockAsked.push(email);
    return { data: {}, error: new Error('refused') };
  };
  return {
    supabase: {
      auth: {
        signInWithPassword: async ({ email }: { email: string }) => refuse(email),
        signUp: async ({ email }: { email: string }) => refuse(email),
        resetPasswordForEmail: async (email: string) => refuse(email),
      },
    },
  };
});

test('the blank that a keyboard puts behind an address is sent with none of the three actions', async () => {
  const { result } = renderScreenHook(useEmailAuth);
  act(() => result.current.setEmail('mia@shop.example '));
  await act(() => result.current.signInWithEmail());
  await act(() => result.current.signUpWithEmail());
  await act(() => result.current.sendResetLink());
  expect(mockAsked).toEqual(Array(3).fill('mia@shop.example'));
});
