import { QueryClientProvider } from '@tanstack/react-query';
import { configure, render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { IntlProvider } from 'use-intl';

import { type Dislikes, DislikesContext } from '@/hooks/useDislikes';
import { type Favorites, FavoritesContext } from '@/hooks/useFavorites';
import { type Likes, LikesContext } from '@/hooks/useLikes';
import { getMessages, type LocaleCode } from '@/lib/locale';
import { queryClient } from '@/lib/queryClient';
import { reply, scriptFetch } from '@korvanta/api/testing/scriptedFetch';

interface Surroundings {
  /** Answers the requests that go out; without it, nothing is found. */
  network?: Parameters<typeof scriptFetch>[0];
  locale?: LocaleCode;
}

// What a test waits for may come late on a busy machine.
configure({ asyncUtilTimeout: 20_000 });

const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const nothing = async () => {};
const refuse = async () => false;

/* A guest has marked nothing. A test of the marks mounts their own providers inside. */
const NO_LIKES: Likes = {
  isLiked: () => false,
  getLikeCount: () => null,
  toggleLike: nothing,
  refreshLikes: nothing,
};
const NO_DISLIKES: Dislikes = { dislike: refuse, undislike: refuse, refreshDislikes: nothing };
const NO_FAVORITES: Favorites = {
  brands: [],
  categories: [],
  isLoading: false,
  isFavorite: () => false,
  toggleFavorite: nothing,
  refresh: nothing,
};

function surround({ network = () => reply({}, 404), locale = 'en' }: Surroundings) {
  queryClient.clear();
  // A timer that waits to collect an unused answer would keep the test run alive.
  queryClient.setQueryDefaults([], { gcTime: Infinity });

  function Wrapper({ children }: PropsWithChildren) {
    return (
      <IntlProvider locale={locale} messages={getMessages(locale)} timeZone="UTC">
        <QueryClientProvider client={queryClient}>
          <SafeAreaProvider initialMetrics={PHONE}>
            <LikesContext value={NO_LIKES}>
              <DislikesContext value={NO_DISLIKES}>
                <FavoritesContext value={NO_FAVORITES}>{children}</FavoritesContext>
              </DislikesContext>
            </LikesContext>
          </SafeAreaProvider>
        </QueryClientProvider>
      </IntlProvider>
    );
  }
  return { wrapper: Wrapper, requests: scriptFetch(network) };
}

/** Draws a screen with its texts, an empty query cache and a scripted network. `requests` fills as they go out. */
export function renderScreen(screen: ReactElement, surroundings: Surroundings = {}) {
  const { wrapper, requests } = surround(surroundings);
  return { ...render(screen, { wrapper }), requests };
}

/** Does the same for a hook. The returned `wrapper` lets a test draw a second one on the same cache. */
export function renderScreenHook<Result>(useHook: () => Result, surroundings: Surroundings = {}) {
  const { wrapper, requests } = surround(surroundings);
  return { ...renderHook(useHook, { wrapper }), requests, wrapper };
}
