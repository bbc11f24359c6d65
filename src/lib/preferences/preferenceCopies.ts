import { readJson } from '@/lib/storage/readJson';

import {
  answersOf,
  deviceKeyOf,
  type PreferenceAnswer,
  type PreferenceFormat,
  withGuestAnswer,
  withOwnChange,
} from './preferenceAnswer';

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
  /** The signed-in user: with `isAnew` as the server has them now, else as they were last read. */
  getUser(isAnew: boolean): Promise<PreferenceOwner | null>;
  upload(userId: string, preferences: Preferences): Promise<void>;
}

type Answers = Record<string, PreferenceAnswer<unknown> | null>;
const answersIn = (preferences: unknown) => answersOf(preferences) as Answers;

/** Keeps the guest's copy, each user's copy on the device and the account's copy in step. Null is the guest. */
export function createPreferenceCopies<Preferences>(
  format: PreferenceFormat<Preferences>,
  { storage, getUser, upload }: PreferenceServices<Preferences>,
) {
  const keyOf = (userId: string | null) => deviceKeyOf(format, userId);
  /** While the account lacks changes of this device, it holds the answers that they were made to. */
  const unchangedKeyOf = (userId: string) => `${keyOf(userId)}:unchanged`;
  const load = (key: string) => format.parse(readJson(storage, key));
  const store = (key: string, preferences: Preferences) => storage.set(key, JSON.stringify(preferences));
  const read = (userId: string | null) => load(keyOf(userId));
  const hasUnsentChanges = (userId: string) => storage.getString(unchangedKeyOf(userId)) !== undefined;

  /** Keeps the answers that are newer than the stored ones, and gives what is stored then. */
  function save(userId: string | null, preferences: Preferences): Preferences {
    const merged = format.merge(read(userId), preferences);
    store(keyOf(userId), merged);
    return merged;
  }

  /** Saves what the shopper has just answered. The account gets only what is different. */
  function saveChange(userId: string | null, preferences: Preferences): Preferences {
    if (userId && !hasUnsentChanges(userId)) store(unchangedKeyOf(userId), read(userId));
    return save(userId, preferences);
  }

  /** Saves what the session knows of the account, without replacing a change that a sync has yet to send. */
  function saveAccount(userId: string, account: Preferences): void {
    if (!hasUnsentChanges(userId)) save(userId, account);
  }

  function mergeAll(userId: string, account: Preferences): Preferences {
    const before = answersIn(hasUnsentChanges(userId) ? load(unchangedKeyOf(userId)) : read(userId));
    const [own, guest] = [answersIn(read(userId)), answersIn(read(null))];
    const answers = Object.entries(answersIn(account)).map(([question, answer]) => [
      question,
      withGuestAnswer(withOwnChange(answer, before[question]!, own[question]!), guest[question]!),
    ]);
    return format.parse({ version: 1, ...Object.fromEntries(answers) });
  }

  async function syncNow(userId: string, isAnew: boolean): Promise<void> {
    const user = await getUser(isAnew);
    if (user?.id !== userId) return;
    const account = format.parse(user.user_metadata?.[format.key]);
    const merged = mergeAll(userId, account);
    const isMerged = (other: Preferences) => JSON.stringify(other) === JSON.stringify(merged);
    if (isMerged(format.parse(null))) return;
    // Another phone may have changed the account since it was read.
    if (!isAnew && !isMerged(account)) return syncNow(userId, true);
    save(userId, merged);
    storage.remove(keyOf(null));
    if (!isMerged(account)) {
      store(unchangedKeyOf(userId), account);
      await upload(userId, merged);
    }
    // The shopper may have changed an answer meanwhile.
    if (isMerged(read(userId))) storage.remove(unchangedKeyOf(userId));
    else store(unchangedKeyOf(userId), merged);
  }

  let lastSync: Promise<void> = Promise.resolve();

  /**
   * One after the other. After a failure the device keeps its copy, and the next sync carries it. Right after a start,
   * the account need not be read anew, unless there is something to save.
   */
  function sync(userId: string, isAnew = true): Promise<void> {
    const outcome = lastSync.then(() => syncNow(userId, isAnew));
    lastSync = outcome.catch(() => {});
    return outcome;
  }

  function forget(userId: string): void {
    storage.remove(keyOf(userId));
    storage.remove(unchangedKeyOf(userId));
  }

  return { read, save, saveChange, saveAccount, hasUnsentChanges, sync, forget };
}
