import type { Scrollable } from '../onScrollIntent';

/** A press has sent the list to another of its rows. A phone's focus finds its way by itself. */
export function goOnInList(_list: Scrollable | null): void {}
