export interface SameTabPress {
  /** The tab that was pressed while it was already current. */
  tab: string;
}

type Listener = (event: SameTabPress) => void;

const listeners = new Set<Listener>();

/** Tells the screens of a tab that its button was pressed again: they scroll up or go back to their root. */
export const tabPressEmitter = {
  emit(_event: 'sameTabPress', payload: SameTabPress) {
    [...listeners].forEach((listener) => listener(payload));
  },
  addListener(_event: 'sameTabPress', listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
  removeListener(_event: 'sameTabPress', listener: Listener) {
    listeners.delete(listener);
  },
};
