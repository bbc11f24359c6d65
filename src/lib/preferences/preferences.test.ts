import { MemoryKeyValueStore } from '@/lib/platform/MemoryKeyValueStore';
import type { FavoriteStoreKey } from '@korvanta/constants';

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
  const getUser = jest.fn(async (_isAnew: boolean) => ({
    id: 'mia',
    user_metadata: { [DEAL_PREFERENCES_KEY]: account },
  }));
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

test('an account that was read before is read anew only to save', async () => {
  const services = setUp(blocking('amazon', 5));
  const repository = createDealPreferencesRepository(services);
  await repository.sync('mia', false);
  expect(repository.read('mia').blockedStores?.value).toEqual(['amazon']);
  repository.save(null, parseDealPreferences(blocking('target', 6)));
  await repository.sync('mia', false);
  expect(services.getUser.mock.calls).toEqual([[false], [false], [true]]);
  expect(services.upload).toHaveBeenCalledWith('mia', parseDealPreferences(blocking('target', 6)));
});

describe('two phones of one account', () => {
  const KEY = 'onboarding_shopping_preferences_v1';
  type Question = 'stores' | 'memberships';

  function setUpPhones(stores: object) {
    const mia = { id: 'mia', user_metadata: { [KEY]: { version: 1, stores } as object } };
    const upload = jest.fn(async (_: string, preferences: object) => {
      mia.user_metadata[KEY] = preferences;
    });
    const openPhone = () => {
      const services = { storage: new MemoryKeyValueStore(), getUser: async () => mia, upload };
      const phone = createShoppingPreferencesRepository(services);
      const choose = (...value: FavoriteStoreKey[]) =>
        phone.saveAnswer('mia', { question: 'stores', status: 'answered', value });
      const answer = (question: Question = 'stores') => phone.read('mia')[question]?.value;
      return { ...phone, choose, answer, sync: () => phone.sync('mia') };
    };
    return { phones: [openPhone(), openPhone()] as const, upload, mia };
  }

  test('each brings what it has added and removed, also after a sync that failed', async () => {
    const { phones, upload } = setUpPhones(answer(['amazon', 'ebay']));
    const [first, second] = phones;
    for (const phone of phones) await phone.sync();
    first.choose('amazon', 'ebay', 'target');
    upload.mockRejectedValueOnce(new Error('offline'));
    await expect(first.sync()).rejects.toThrow('offline');
    second.choose('amazon', 'walmart');
    await second.sync();
    for (const phone of [first, second]) await phone.sync();
    const all = ['amazon', 'walmart', 'target'];
    expect(phones.map((phone) => phone.answer())).toEqual([all, all]);

    first.choose('amazon', 'target');
    for (const phone of phones) await phone.sync();
    expect(second.answer()).toEqual(['amazon', 'target']);
  });

  test('a change that was not sent yet outlasts what the session has learnt of the account', async () => {
    const { phones, mia } = setUpPhones(answer(['amazon']));
    const [first, second] = phones;
    for (const phone of phones) await phone.sync();
    first.choose('amazon', 'ebay');
    for (const store of ['walmart', 'target'] as const) second.choose('amazon', store);
    await second.sync();
    await first.loadDraft(mia);
    expect(first.answer()).toEqual(['amazon', 'ebay', 'target']);
  });

  test('a change made during the upload goes with the next sync', async () => {
    const { phones, upload } = setUpPhones(answer(['amazon']));
    const [first, second] = phones;
    for (const phone of phones) await phone.sync();
    first.choose('amazon', 'ebay');
    const send = upload.getMockImplementation()!;
    upload.mockImplementationOnce((...sent) => {
      first.choose('ebay');
      return send(...sent);
    });
    await first.sync();
    second.choose('amazon', 'target');
    for (const phone of [second, first]) await phone.sync();
    expect(first.answer()).toEqual(['ebay', 'target']);
  });

  test('a guest who skips leaves the answers of the account, a signed-in shopper does not', async () => {
    const { phones } = setUpPhones(answer(['amazon']));
    const [phone] = phones;
    for (const question of ['stores', 'memberships'] as const)
      phone.saveAnswer(null, { question, status: 'skipped', value: [] } as never);
    await phone.sync();
    expect([phone.answer(), phone.read('mia').memberships?.status]).toEqual([['amazon'], 'skipped']);
    phone.saveAnswer('mia', { question: 'stores', status: 'skipped', value: [] });
    await phone.sync();
    expect(phone.answer()).toEqual([]);
  });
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
