import { mmkv, readJson, storage } from '@/lib/storage';

/** A list's copy on the device. It is read at once, so that the first screen already shows it. */
export function readDeviceCopy<Copy>(key: string, parse: (value: unknown) => Copy | undefined) {
  const copy = parse(readJson(mmkv, key));
  if (copy === undefined) removeDeviceCopy(key);
  return copy;
}

/** The storage reports a failure itself, and the list lives on in memory. */
export function writeDeviceCopy(key: string, copy: object): void {
  storage.setItem(key, JSON.stringify(copy)).catch(() => {});
}

export function removeDeviceCopy(key: string): void {
  storage.removeItem(key).catch(() => {});
}
