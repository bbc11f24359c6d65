import { act, renderHook } from '@testing-library/react-native';

import { useNotificationPreferences } from './useNotificationPreferences';

const mockRead = jest.fn();
const mockUpsert = jest.fn(async (_row: object) => ({}));
const mockGetSession = jest.fn();
jest.mock('./useAuth', () => ({ useAuth: () => ({ user: { id: 'mia' } }) }));
jest.mock('@/lib/logger');
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: { getSession: () => mockGetSession() },
    from: () => ({ select: () => ({ eq: () => ({ maybeSingle: mockRead }) }), upsert: mockUpsert }),
  },
}));

const STORED = { data: { deal_notification_priority: 'top_10', deal_news_categories: { amazon: true } } };

beforeEach(() => mockGetSession.mockResolvedValue({ data: { session: {} }, error: null }));

test('after a failed load a change loads first, and fails where that fails again', async () => {
  mockRead.mockResolvedValue({ error: { message: 'Offline' } });
  const { result } = renderHook(useNotificationPreferences);
  await act(async () => {});
  await act(async () => expect(await result.current.setCategory('walmart', true)).toHaveProperty('error'));
  expect(mockUpsert).not.toHaveBeenCalled();

  mockRead.mockResolvedValue(STORED);
  await act(() => result.current.setCategory('walmart', true));
  expect(mockUpsert.mock.calls[0]?.[0]).toMatchObject({
    deal_notification_priority: 'top_10',
    deal_news_categories: { amazon: true, walmart: true },
  });
});

test('an answer that was asked for before a save does not undo it', async () => {
  let answerLate = (_answer: object) => {};
  mockRead.mockResolvedValue(STORED);
  const { result } = renderHook(useNotificationPreferences);
  await act(async () => {});
  mockRead.mockReturnValue(new Promise((resolve) => (answerLate = resolve)));
  act(() => void result.current.refetch());
  await act(() => result.current.updatePreferences({ deal_notification_priority: 'all' }));
  await act(async () => answerLate(STORED));
  expect(result.current).toMatchObject({
    loading: false,
    preferences: { deal_notification_priority: 'all' },
  });
});

test('a row that was looked for without a token does not count as missing', async () => {
  mockGetSession.mockResolvedValue({ data: { session: null }, error: new Error('Offline') });
  mockRead.mockResolvedValue({ data: null });
  const { result } = renderHook(useNotificationPreferences);
  await act(async () => {});
  expect(result.current.error).toBe('Offline');
});
