import type { KeyValueStore, Subscription } from './createKeyValueStore';

export type StoredValue = string | number | boolean;

/** The key-value store for as long as the process lives; in the browser its persistent form builds on it. */
export class MemoryKeyValueStore implements KeyValueStore {
  private readonly values = new Map<string, StoredValue>();
  private readonly listeners = new Set<(key: string) => void>();

  getString(key: string): string | undefined {
    const value = this.values.get(key);
    return typeof value === 'string' ? value : undefined;
  }

  getBoolean(key: string): boolean | undefined {
    const value = this.values.get(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  getNumber(key: string): number | undefined {
    const value = this.values.get(key);
    return typeof value === 'number' ? value : undefined;
  }

  set(key: string, value: StoredValue): void {
    if (!key) throw new Error('A stored value needs a key');
    this.change(key, value);
  }

  remove(key: string): boolean {
    return this.change(key, undefined);
  }

  contains(key: string): boolean {
    return this.values.has(key);
  }

  getAllKeys(): string[] {
    return [...this.values.keys()];
  }

  clearAll(): void {
    this.getAllKeys().forEach((key) => this.remove(key));
  }

  addOnValueChangedListener(listener: (key: string) => void): Subscription {
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  /** Sets the value of a key, or removes it with undefined, and tells the listeners. */
  protected change(key: string, value: StoredValue | undefined): boolean {
    if (value === undefined) {
      if (!this.values.delete(key)) return false;
    } else {
      this.values.set(key, value);
    }
    this.listeners.forEach((listener) => listener(key));
    return true;
  }
}
