import { act } from '@testing-library/react-native';

import { renderScreenHook } from '@/testing/renderScreen';
import { getMarketplaceCapabilities } from '@korvanta/marketplace';

import { useNotificationPreferences } from './useNotificationPreferences';

let mockRow: object | null;
const mockRead = jest.fn();
const mockUpsert = jest.fn();
const SAVE_MS = 50;
const mockGetSession = jest.fn();
jest.mock('./useAuth', () => ({ useAuth: () => ({ user: { id: 'mia' } }) }));
jest.mock('@/lib/logger');
jest.mock('@/lib/supabase', () => ({
  supabase: {
    auth: { getSession: () => mockGetSession() },
    from: () => ({ select: () => ({ eq: mockRead }), upsert: mockUpsert }),
  },
}));
jest.mock('@korvanta/marketplace', () => ({
  ...jest.requireActual('@korvanta/marketplace'),
  getSelectedMarket: () => 'UK',
}));

const OFFLINE = { data: null, error: { message: 'Offline' } };

beforeEach(() => {
  jest.useFakeTimers();
  mockRow = { deal_notification_priority: 'top_10', deal_news_categories: { amazon: true } };
  mockRead.mockImplementation(async () => ({ data: mockRow ? [mockRow] : [] }));
  mockUpsert.mockReset().mockImplementation(async (row) => {
    await new Promise((resolve) => setTimeout(resolve, SAVE_MS));
    return { data: (mockRow = row) };
  });
  mockGetSession.mockResolvedValue({ data: { session: {} }, error: null });
});

const settle = (ms = SAVE_MS * 2) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open() {
  const { result } = renderScreenHook(() => [useNotificationPreferences(), useNotificationPreferences()]);
  const [article, settings] = [() => result.current[0]!, () => result.current[1]!];
  await settle();
  return { article, settings };
}

test('a change is made to the row as it is now, and every screen shows it at once', async () => {
  const { article, settings } = await open();
  // Another phone has chosen meanwhile.
  mockRow = { deal_notification_priority: 'top_50', deal_news_categories: { walmart: true } };
  act(() => void article().updatePreferences({ deal_news_recommended: true }));
  await settle(SAVE_MS / 2);
  expect(settings()).toMatchObject({ updating: true, preferences: { deal_news_recommended: true } });
  await settle();
  const chosen = {
    deal_notification_priority: 'top_50',
    deal_news_recommended: true,
    deal_news_categories: { walmart: true },
  };
  expect(mockRow).toMatchObject(chosen);
  expect(settings()).toMatchObject({ updating: false, preferences: chosen });

  void settings().setCategory('amazon', true);
  await settle();
  expect(mockRow).toMatchObject({ ...chosen, deal_news_categories: { walmart: true, amazon: true } });
});

test('the first change of all is for the market that the shopper is in', async () => {
  mockRow = null;
  const { article } = await open();
  void article().setCategory('amazon', true);
  await settle();
  expect(mockRow).toMatchObject({
    user_id: 'mia',
    marketplace_id: getMarketplaceCapabilities('UK').marketplace_id,
    deal_news_categories: { amazon: true },
  });
});

test('what cannot be read or saved stays as it was', async () => {
  mockRead.mockResolvedValue(OFFLINE);
  const { settings } = await open();
  expect(settings()).toMatchObject({ loading: false, error: 'Offline' });
  await act(async () => expect(await settings().setCategory('walmart', true)).toEqual({ error: 'Offline' }));
  mockRead.mockResolvedValue({ data: null, error: null });
  await act(async () => expect(await settings().setCategory('walmart', true)).toHaveProperty('error'));
  expect(mockUpsert).not.toHaveBeenCalled();

  mockRead.mockImplementation(async () => ({ data: [mockRow] }));
  await act(() => settings().refetch());
  await settle();
  mockUpsert.mockResolvedValue(OFFLINE);
  await act(async () => expect(await settings().setCategory('walmart', true)).toEqual({ error: 'Offline' }));
  await settle();
  expect(settings()).toMatchObject({ error: null, preferences: { deal_news_categories: { amazon: true } } });
});

test('an answer that was asked for before a save does not undo it', async () => {
  const { settings } = await open();
  let answerLate = (_answer: object) => {};
  mockRead.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  const before = { data: [mockRow] };
  act(() => void settings().refetch());
  void settings().updatePreferences({ deal_notification_priority: 'all' });
  await settle();
  answerLate(before);
  await settle();
  expect(settings()).toMatchObject({ loading: false, preferences: { deal_notification_priority: 'all' } });
});

test('a row that was looked for without a token does not count as missing', async () => {
  mockGetSession.mockResolvedValue({ data: { session: null }, error: new Error('Offline') });
  mockRow = null;
  const { settings } = await open();
  expect(settings().error).toBe('Offline');
});
