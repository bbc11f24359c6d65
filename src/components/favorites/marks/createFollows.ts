import { createStore } from 'zustand';

import type { FavoriteItem } from '@/hooks/useFavorites';
import { PressGuard } from '@/lib/likes/PressGuard';
import { sendAndMakeSure } from '@/lib/lostAnswers';
import { api } from '@korvanta/api';

interface FollowLists {
  brands: readonly FavoriteItem[];
  categories: readonly FavoriteItem[];
  /** Only until the first load has ended: a reload leaves the screens as they are. */
  isLoading: boolean;
  /** No load has succeeded: empty lists say nothing about what is followed. */
  hasFailed: boolean;
}

export const listOf = (type: string) => (type === 'brand' ? 'brands' : 'categories');

/** What one shopper follows in one market; a guest follows nothing. */
export function createFollows(isSignedIn: boolean) {
  const store = createStore<FollowLists>(() => ({
    brands: [],
    categories: [],
    isLoading: isSignedIn,
    hasFailed: false,
  }));
  let guard = new PressGuard();

  async function refresh() {
    if (!isSignedIn) return;
    if (store.getState().hasFailed) store.setState({ isLoading: true });
    await guard.load(
      () => api.favorites.list(),
      ({ brands, categories }) => {
        const held = store.getState();
        const isSame =
          JSON.stringify([brands, categories]) === JSON.stringify([held.brands, held.categories]);
        // An equal list would still draw every screen that shows follows.
        store.setState({ ...(!isSame && { brands, categories }), isLoading: false, hasFailed: false });
      },
      () =>
        store.setState(({ isLoading, hasFailed }) => ({
          isLoading: false,
          hasFailed: isLoading || hasFailed,
        })),
    );
  }

  const heldAs = ({ type, slug }: FavoriteItem) =>
    store.getState()[listOf(type)].find((item) => item.slug === slug);

  /** Resolves to whether a new follow was saved; rejects after taking a refused change back. */
  async function toggle(item: FavoriteItem): Promise<boolean> {
    const list = listOf(item.type);
    const held = heldAs(item);
    const show = (isFollowed: boolean) => {
      const others = store.getState()[list].filter(({ slug }) => slug !== item.slug);
      store.setState({ [list]: isFollowed ? [held ?? { ...item }, ...others] : others });
    };
    show(!held);
    const outcome = await guard.press({
      key: `${list}:${item.slug}`,
      marks: !held,
      // The backend knows a follow under the type it was saved with.
      send: () =>
        sendAndMakeSure<unknown>(
          () => (held ? api.favorites.unsave(held) : api.favorites.save(item)),
          async () => (await api.favorites.list())[list].some(({ slug }) => slug === item.slug) === !held,
        ),
      takeBack: () => show(!!held),
    });
    return !held && outcome === 'saved';
  }

  /** Drops all running loads and changes. */
  function leave() {
    guard.close();
    guard = new PressGuard();
  }

  return { store, heldAs, refresh, toggle, leave };
}
