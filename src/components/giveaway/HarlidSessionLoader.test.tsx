import { act, render } from '@testing-library/react-native';

import { AuthContext, type AuthContextValue } from '@/hooks/useAuth';
import { supabase } from '@/lib/supabase';
import { markHarlidEntered, useHarlidSessionStore } from '@/stores/harlid-session-store';

import { HarlidSessionLoader } from './HarlidSessionLoader';

jest.mock('@/lib/supabase', () => ({ supabase: { rpc: jest.fn() } }));
jest.mock('@/hooks/useAppActivity', () => ({ useAppActivity() {} }));

const loaderOf = (id: string) => (
  <AuthContext value={{ user: { id } } as AuthContextValue}>
    <HarlidSessionLoader />
  </AuthContext>
);

test('the next shopper gets neither the entry of the former nor a late answer about it', async () => {
  const answers: ((answer: object) => void)[] = [];
  (supabase.rpc as jest.Mock).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { rerender } = render(loaderOf('mia'));
  markHarlidEntered(7);

  rerender(loaderOf('theo'));
  expect(useHarlidSessionStore.getState().hasEntered).toBe(false);
  await act(async () => answers[1]?.({ data: { session: { id: 1 } } }));
  await act(async () => answers[0]?.({ data: { session: { id: 1 }, hasEntered: true, myEntryNumber: 7 } }));
  expect(useHarlidSessionStore.getState()).toMatchObject({
    session: { id: 1 },
    hasEntered: false,
    myEntryNumber: null,
  });
});
