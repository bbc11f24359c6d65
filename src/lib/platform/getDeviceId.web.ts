import { randomUuid } from '@korvanta/utils/randomUuid';

import { createKeyValueStore } from './createKeyValueStore';

const store = createKeyValueStore('device');

/** A browser has no id of its own, so it gets one that stays with it. */
export async function getDeviceId(): Promise<string> {
  const id = store.getString('id') ?? randomUuid();
  if (!store.contains('id')) store.set('id', id);
  return id;
}
