import { NavigationState } from '@/lib/navigation/navigation-state';
import { readRestorableHref } from '@/lib/navigation/route-state';
import { atNewStart } from '@/lib/newStart';
import { mmkv } from '@/lib/storage';

let place: string | null = null;
atNewStart(() => (place = null));

/** News of an outage can come after the first screen, and the navigator forgets its place when it has to go. */
export function keepPlaceOverOutage(): void {
  if (NavigationState.getReady()) place = readRestorableHref(mmkv);
}

export function takePlaceBeforeOutage(): string | null {
  const href = place;
  place = null;
  return href;
}
