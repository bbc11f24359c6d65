import {
  getSuggestionSearchAnalytics,
  markSuggestionClick,
  recordSuggestionSlate,
  resetSuggestionSlateSession,
} from './suggestionSlate';

const PICKED = { type: 'suggestion', text: 'Air Fryer' };
const items = [{ type: 'brand', text: 'Airo' }, { type: 'recent', text: ' ' }, PICKED];

beforeEach(() => {
  jest.useFakeTimers();
  resetSuggestionSlateSession();
});

test('a list is reported once, with the ranks at which its rows stood', () => {
  expect(recordSuggestionSlate({ prefix: ' Air', items })).toMatchObject({
    prefix: 'air',
    suggestion_variant: 'frequency',
    items: [{ served_rank: 1 }, { served_rank: 3 }],
  });
  expect(recordSuggestionSlate({ prefix: 'AIR', items })).toBeNull();
});

test.each([
  ['soon after the pick', PICKED, 0, 90, 3],
  ['three minutes after it', PICKED, 0, 180, undefined],
  ['for a pick from an old list', PICKED, 360, 0, undefined],
  ['for a row of another kind', { ...PICKED, type: 'brand' }, 0, 0, undefined],
])('the rank that a search inherits %s', (_, row, secondsToPick, secondsToSearch, rank) => {
  recordSuggestionSlate({ prefix: 'air', items });
  jest.advanceTimersByTime(secondsToPick * 1000);
  markSuggestionClick(row);
  jest.advanceTimersByTime(secondsToSearch * 1000);
  expect(getSuggestionSearchAnalytics('air fryer').suggestion_served_rank).toBe(rank);
});
