import { NavigationState } from '@/lib/navigation/navigation-state';
import { readRestorableHref } from '@/lib/navigation/route-state';
import { atNewStart } from '@/lib/newStart';
import { mmkv } from '@/lib/storage';
import { useRouterStore } from '@/stores/router-store';

/** Its link works once, so the screen comes back, though no later start may open it. */
const PASSWORD_SCREEN = '/reset-password';

let place: string | null = null;
atNewStart(() => (place = null));

/** Remembers the open screen when an outage begins: the outage screen replaces the navigator, which forgets it. */
export function keepPlaceOverOutage(): void {
  if (!NavigationState.getReady()) return;
  const { pathname } = useRouterStore.getState();
  place = pathname === PASSWORD_SCREEN ? pathname : readRestorableHref(mmkv);
}

export function takePlaceBeforeOutage(): string | null {
  const href = place;
  place = null;
  return href;
}
