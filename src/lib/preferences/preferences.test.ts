import { MemoryKeyValueStore } from '@/lib/platform/memory-key-value-store';

import {
  createDealPreferencesRepository,
  DEAL_PREFERENCES_KEY,
  parseDealPreferences,
} from './dealPreferences';
import { createShoppingPreferencesRepository, parseShoppingPreferences } from './shoppingPreferences';

/** With its keys in the order in which the account service gives them back. */
const answer = (value: unknown, updatedAt: unknown = 5, status = 'answered') => ({
  value,
  status,
  updatedAt,
});

test.each([
  ['known stores in their order', answer(['target', 'amazon', 'target', 'x']), ['amazon', 'target']],
  ['skipped', answer(['amazon'], 5, 'skipped'), []],
  ['no list', answer('amazon'), undefined],
  ['a time as text', answer([], '5'), undefined],
  ['no time', answer([], 0), undefined],
])('favourite stores: %s', (_, stores, value) => {
  expect(parseShoppingPreferences({ version: 1, stores }).stores?.value).toEqual(value);
});

test('what cannot be read counts as not answered, and priorities keep their order', () => {
  expect(
    parseShoppingPreferences({ version: 1, memberships: answer({ amazon_prime: 'yes' }) }).memberships,
  ).toBeNull();
  expect(parseDealPreferences({ version: 2, priorities: answer(['price']) }).priorities).toBeNull();
  expect(
    parseDealPreferences({ version: 1, priorities: answer(['brands', 'price', 'brands', 'x']) }).priorities
      ?.value,
  ).toEqual(['brands', 'price']);
});

function setUp(account?: object) {
  const storage = new MemoryKeyValueStore();
  const upload = jest.fn(async () => {});
  const getUser = jest.fn(async () => ({ id: 'mia', user_metadata: { [DEAL_PREFERENCES_KEY]: account } }));
  return { storage, upload, getUser };
}
const blocking = (store: string, updatedAt: number) => ({
  blockedStores: answer([store], updatedAt),
  version: 1,
});

test.each([
  ['the account alone', 5, 0, 0, 'amazon', 0],
  ['nothing from copies of the same age', 5, 5, 5, 'ebay', 0],
  ['the newer device', 5, 6, 6, 'ebay', 1],
  ['the newer guest', 5, 6, 7, 'target', 1],
])('a sync takes %s', async (_, accountAt, deviceAt, guestAt, store, uploads) => {
  const services = setUp(blocking('amazon', accountAt));
  const repository = createDealPreferencesRepository(services);
  repository.save('mia', parseDealPreferences(blocking('ebay', deviceAt)));
  repository.save(null, parseDealPreferences(blocking('target', guestAt)));
  await repository.sync('mia');
  expect(repository.read('mia').blockedStores?.value).toEqual([store]);
  expect(repository.read(null).blockedStores).toBeNull();
  expect(services.upload).toHaveBeenCalledTimes(uploads);
});

test('a sync for somebody else does nothing, and one that fails is made up for by the next', async () => {
  const services = setUp();
  const repository = createDealPreferencesRepository(services);
  repository.saveAnswer(null, 'blockedStores', ['ebay']);
  await repository.sync('theo');
  services.upload.mockRejectedValueOnce(new Error('offline'));
  const outcomes = await Promise.allSettled([repository.sync('mia'), repository.sync('mia')]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'fulfilled']);
  expect(services.upload).toHaveBeenLastCalledWith(
    'mia',
    expect.objectContaining({ blockedStores: expect.objectContaining({ value: ['ebay'] }) }),
  );
});

test('an answer beats one from the future, and a draft without a network is what the device has', async () => {
  const services = setUp();
  services.getUser.mockRejectedValue(new Error('offline'));
  const repository = createShoppingPreferencesRepository(services);
  repository.save(
    'mia',
    parseShoppingPreferences({ version: 1, stores: answer(['ebay'], Date.now() + 60_000) }),
  );
  repository.saveAnswer('mia', { question: 'stores', status: 'answered', value: ['target'] });
  expect(await repository.loadDraft({ id: 'mia' })).toMatchObject({
    preferences: { stores: { value: ['target'] } },
    syncError: new Error('offline'),
  });
});
