import { loadSeasonalBadges, useSeasonalBadgeStore } from './seasonal-badge-store';

function clientAnswering(answer: object) {
  const query = { select: () => query, eq: () => query, order: async () => answer };
  return { from: jest.fn().mockReturnValue(query) };
}

test('badges are loaded once at a time, outlive a failure, and go with an empty answer', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const odd = { id: 2, is_active: true, badge_text: 7 };
  const client = clientAnswering({
    data: [null, odd, { id: 1, is_active: true, badge_text: 'Winter Sale', text_color: 7 }],
  });
  await Promise.all([loadSeasonalBadges(client), loadSeasonalBadges(client)]);
  expect(client.from).toHaveBeenCalledTimes(1);

  await loadSeasonalBadges(clientAnswering({ error: { message: 'down' } }));
  expect(useSeasonalBadgeStore.getState()).toMatchObject({
    activeBadges: [{ id: 1, text_color: null }],
    error: 'down',
    isLoading: false,
  });

  await loadSeasonalBadges(clientAnswering({ data: [] }));
  expect(useSeasonalBadgeStore.getState()).toMatchObject({ activeBadges: [], error: null });
});
