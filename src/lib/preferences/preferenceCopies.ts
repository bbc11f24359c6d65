import { readJson } from '@/lib/storage/readJson';

import { deviceKeyOf, type PreferenceFormat } from './preferenceAnswer';

export interface PreferenceOwner {
  id: string;
  user_metadata?: Record<string, unknown>;
}

export interface PreferenceServices<Preferences> {
  storage: {
    getString(key: string): string | undefined;
    set(key: string, text: string): void;
    remove(key: string): unknown;
  };
  /** Who is signed in, as the server has them now. */
  getUser(): Promise<PreferenceOwner | null>;
  upload(userId: string, preferences: Preferences): Promise<void>;
}

/** Keeps the guest's copy, each user's copy on the device and the account's copy in step. Null is the guest. */
export function createPreferenceCopies<Preferences>(
  format: PreferenceFormat<Preferences>,
  { storage, getUser, upload }: PreferenceServices<Preferences>,
) {
  const read = (userId: string | null) => format.parse(readJson(storage, deviceKeyOf(format, userId)));

  /** Keeps the answers that are newer than the stored ones, and gives what is stored then. */
  function save(userId: string | null, preferences: Preferences): Preferences {
    const merged = format.merge(read(userId), preferences);
    storage.set(deviceKeyOf(format, userId), JSON.stringify(merged));
    return merged;
  }

  async function syncNow(userId: string): Promise<void> {
    const user = await getUser();
    if (user?.id !== userId) return;
    const account = format.parse(user.user_metadata?.[format.key]);
    const merged = format.merge(format.merge(account, read(userId)), read(null));
    const isSameAs = (other: Preferences) => JSON.stringify(other) === JSON.stringify(merged);
    if (isSameAs(format.parse(null))) return;
    save(userId, merged);
    storage.remove(deviceKeyOf(format, null));
    if (!isSameAs(account)) await upload(userId, merged);
  }

  let lastSync: Promise<void> = Promise.resolve();

  /** One after the other. After a failure the device keeps its copy, and the next sync carries it. */
  function sync(userId: string): Promise<void> {
    const outcome = lastSync.then(() => syncNow(userId));
    lastSync = outcome.catch(() => {});
    return outcome;
  }

  return { read, save, sync };
}
