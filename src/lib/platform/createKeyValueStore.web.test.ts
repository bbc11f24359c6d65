/** @jest-environment jsdom */
import { createKeyValueStore } from './createKeyValueStore.web';

const error = jest.spyOn(console, 'error').mockImplementation();

beforeEach(() => {
  localStorage.clear();
  error.mockClear();
});

test('values keep their type over a reload, and other stores do not see them', () => {
  const store = createKeyValueStore();
  store.set('text', 'true');
  store.set('switch', true);
  store.set('count', 3);

  const reloaded = createKeyValueStore();
  expect(reloaded.getString('text')).toBe('true');
  expect(reloaded.getBoolean('text')).toBeUndefined();
  expect(reloaded.getBoolean('switch')).toBe(true);
  expect(reloaded.getString('switch')).toBeUndefined();
  expect(reloaded.getNumber('count')).toBe(3);

  const other = createKeyValueStore('default/text');
  other.clearAll();
  expect(other.getAllKeys()).toEqual([]);
  expect(createKeyValueStore().getAllKeys().sort()).toEqual(['count', 'switch', 'text']);
});

test('listeners hear of changes, also of those in another tab', () => {
  const store = createKeyValueStore('app-preferences');
  const heard: string[] = [];
  const subscription = store.addOnValueChangedListener((key) => heard.push(`${key}=${store.getString(key)}`));
  const hearOf = (key: string | null, newValue: string | null) =>
    window.dispatchEvent(new StorageEvent('storage', { key, newValue }));
  const changeElsewhere = (key: string, newValue: string) => {
    localStorage.setItem(key, newValue);
    hearOf(key, newValue);
  };

  store.set('locale', 'de');
  changeElsewhere('korvanta/app-preferences/locale', '"es"');
  changeElsewhere('korvanta/default/locale', '"en"');
  hearOf(null, null);
  subscription.remove();
  store.set('locale', 'en');

  expect(heard).toEqual(['locale=de', 'locale=es', 'locale=undefined']);
});

test('late news of a change undoes none that came after it', () => {
  const store = createKeyValueStore();
  store.set('place', '/region');
  store.remove('place');
  window.dispatchEvent(new StorageEvent('storage', { key: 'korvanta/default/place', newValue: '"/region"' }));
  expect(store.getString('place')).toBeUndefined();
});

test('a damaged value counts as absent', () => {
  localStorage.setItem('korvanta/default/broken', '{"');
  localStorage.setItem('korvanta/default/list', '[]');
  expect(createKeyValueStore().getAllKeys()).toEqual([]);
  expect(error).toHaveBeenCalledTimes(1);
});

test.each(['getItem', 'setItem', 'removeItem'] as const)(
  'a storage whose %s is refused still serves the page',
  (operation) => {
    localStorage.setItem('korvanta/default/old', '"value"');
    const refused = jest.spyOn(Storage.prototype, operation).mockImplementation(() => {
      throw new DOMException('no room', 'QuotaExceededError');
    });
    const store = createKeyValueStore();
    store.set('key', 'value');
    expect(store.getString('key')).toBe('value');
    expect(store.remove('key')).toBe(true);
    expect(error).toHaveBeenCalled();
    refused.mockRestore();
  },
);
