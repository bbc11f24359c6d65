import { prepareDealInteractionEvent as prepare } from './dealInteraction';
import { lastServedSlateId } from '../servedSlate';

const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;
const GIVEN_ID = 'A1B2C3D4-0000-7000-8000-00000000000F';

test('a click becomes a record, and the event carries what the record says', () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 10, 27, 8) });
  const { analyticsProps, interaction } = prepare('clicked_deal_card', {
    deal: { deal_hash: ' Walmart:55 ', asin: '55', personalization_candidate_source: 'als' },
    source: 'home',
    search_result_position: -1,
    position: 1.5,
    carousel_index: 0,
    exploreVariant: 'lgbm',
    search_id: 's1',
    event_id: GIVEN_ID,
    callback: () => 1,
  });
  const shared = {
    event_id: GIVEN_ID,
    interaction_type: 'deal_card_click',
    deal_hash: 'Walmart:55',
    platform: 'walmart',
    position: 0,
    ranking_variant: 'lgbm',
    session_id: 's1',
    slate_id: 's1',
    occurred_at: '2026-11-27T08:00:00.000Z',
  };
  expect(analyticsProps).toMatchObject({
    ...shared,
    retailer: 'walmart',
    personalization_candidate_source: 'als',
  });
  expect(interaction).toMatchObject({ ...shared, asin: '55', source: 'home' });
  expect(interaction?.properties).toMatchObject(shared);
  expect(interaction?.properties).not.toHaveProperty('callback');
});

test.each([
  ['no interaction', 'user_logged_out', { deal_hash: 'h' }, undefined],
  [
    'feedback other than a purchase',
    'deal_feedback_positive',
    { deal_hash: 'h', response: 'later' },
    undefined,
  ],
  ['a purchase', 'deal_feedback_positive', { deal_hash: 'h', response: 'bought' }, 'deal_bought'],
  ['a view without a deal', 'viewed_deal_detail', {}, undefined],
  [
    'an empty hash in the deal hides the one beside it',
    'viewed_deal_detail',
    { deal: { deal_hash: '' }, deal_hash: 'h' },
    undefined,
  ],
])('%s', (_, event, properties, type) =>
  expect(prepare(event, properties).interaction?.interaction_type).toBe(type),
);

test('a hand-off without a deal is not recorded, yet has an id to be recognised by', () => {
  const { analyticsProps, interaction } = prepare('clicked_external_deal', { event_id: 'mine' });
  expect(interaction).toBeUndefined();
  expect(analyticsProps.event_id).toMatch(UUID);
});

test.each([
  ['WALMART:1', 'walmart'],
  [':walmart', 'amazon'],
  ['B0123', 'amazon'],
])('the hash %s names the retailer %s', (deal_hash, platform) =>
  expect(prepare('viewed_deal_detail', { deal_hash }).interaction?.platform).toBe(platform),
);

test('what follows a click belongs to the slate that was clicked', () => {
  const slateOfHandOff = (deal_hash: string, clicked: object, handOff: object) => {
    prepare('clicked_deal_card', { deal_hash, ...clicked });
    return prepare('clicked_external_deal', { deal_hash, ...handOff }).interaction?.slate_id;
  };
  expect(slateOfHandOff('a', { search_id: 's1' }, { search_id: 's2' })).toBe('s1');
  expect(slateOfHandOff('b', {}, { search_id: 's2' })).toBeUndefined();
  expect(slateOfHandOff('c', { search_id: 's1' }, { slate_id: 'own' })).toBe('own');
  expect(prepare('viewed_deal_detail', { deal_hash: 'never', similar_id: 'x' }).interaction?.slate_id).toBe(
    'x',
  );
});

test('five hundred clicks are remembered, the latest of them', () => {
  const click = (deal_hash: string) => prepare('clicked_deal_card', { deal_hash, slate_id: 's' });
  for (let index = 0; index < 500; index++) click(`deal-${index}`);
  click('deal-0');
  click('one more');
  expect(['deal-0', 'deal-1', 'deal-2'].map(lastServedSlateId)).toEqual(['s', undefined, 's']);
});

test('properties that cannot be written are left out of the record', () => {
  const deal: Record<string, unknown> = { deal_hash: 'h' };
  deal.self = deal;
  const { interaction } = prepare('viewed_deal_detail', { deal });
  expect(interaction).toMatchObject({ deal_hash: 'h' });
  expect(interaction).not.toHaveProperty('properties');
});
