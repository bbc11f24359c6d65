import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type FavoriteItem, FavoritesContext } from '@/hooks/useFavorites';

import { FavoriteCtaButton } from '../FavoriteCtaButton';
import { ExampleRow, ExampleStack } from './exampleParts';

/** Follows in this example only. */
export default function FavoriteCtaButtonExample() {
  const [followed, setFollowed] = useState<readonly FavoriteItem[]>([{ type: 'category', slug: 'summer' }]);
  const isFavorite = (type: string, slug: string) =>
    followed.some((item) => item.type === type && item.slug === slug);

  async function toggleFavorite(item: FavoriteItem) {
    setFollowed((items) =>
      isFavorite(item.type, item.slug) ? items.filter(({ slug }) => slug !== item.slug) : [...items, item],
    );
  }

  const favorites = {
    brands: [],
    categories: followed,
    isFavorite,
    toggleFavorite,
    isLoading: false,
    refresh: async () => {},
  };
  return (
    <FavoritesContext value={favorites}>
      <ExampleStack>
        <FavoriteCtaButton type="brand" slug="northwind" />
        <FavoriteCtaButton type="category" slug="summer" />
        <ExampleRow>
          <FavoriteCtaButton iconOnly type="brand" slug="northwind" />
          <FavoriteCtaButton iconOnly glass size={46} type="category" slug="summer" />
          <FavoriteCtaButton iconOnly contained type="subcategory" slug="tea" />
        </ExampleRow>
        <View style={styles.dark}>
          <FavoriteCtaButton iconOnly glass glassTone="dark" type="category" slug="summer" />
          <FavoriteCtaButton iconOnly glass glassTone="dark" type="subcategory" slug="tea" />
        </View>
      </ExampleStack>
    </FavoritesContext>
  );
}

const styles = StyleSheet.create({
  dark: {
    flexDirection: 'row',
    gap: 12,
    alignSelf: 'flex-start',
    padding: 12,
    borderRadius: 18,
    backgroundColor: '#34383F',
  },
});
