import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { FASHION_ENTRY_COLLECTION } from '@/constants/fashion';
import { type FavoriteItem, useFavorites } from '@/hooks/useFavorites';
import { getCategorySubcategoryHref, parseSubcategoryFavoriteSlug } from '@/lib/navigation/categoryRoutes';
import { pushOnce } from '@/lib/navigation/moves';
import type { Collection } from '@korvanta/api';

import { FavoritesEmptyState } from '../FavoritesEmptyState';
import type { HeaderScrollProps } from '../FavoritesScreenHeader';
import { FavoritesSectionLabel } from '../FavoritesSectionLabel';
import { CollectionCard } from './CollectionCard';
import { END_ROOM, Removable } from './Removable';

/** The catalog's record, or one made of the follow's own name. */
function collectionOf({ type, slug, name }: FavoriteItem, collections: readonly Collection[]): Collection {
  const title = name || slug;
  const known = type === 'subcategory' ? undefined : collections.find((other) => other.slug === slug);
  return (
    known ?? { slug, title, alternativeTitle: title, buttonLabel: title, badge: '', image: '', types: [] }
  );
}

function openFollowed({ type, slug, aisleName }: FavoriteItem) {
  if (slug === FASHION_ENTRY_COLLECTION.slug) return pushOnce('/fashion');
  if (type !== 'subcategory') return pushOnce({ pathname: '/collection', params: { slug } });
  const { landingSlug, aisleSlug, subcategoryName } = parseSubcategoryFavoriteSlug(slug);
  const params = { aisleSlug, subcategory: subcategoryName, ...(aisleName && { aisle: aisleName }) };
  return pushOnce(getCategorySubcategoryHref(landingSlug, params));
}

interface CollectionsTabProps {
  collections: readonly Collection[];
  scrollProps: HeaderScrollProps;
}

export function CollectionsTab({ collections, scrollProps }: CollectionsTabProps) {
  const t = useTranslations('components.pages.favorites');
  const fashion = useTranslations('components.fashion');
  const { categories } = useFavorites();
  if (categories.length === 0) {
    return (
      <FavoritesEmptyState
        title={t('emptyCollectionsTitle')}
        body={t('emptyCollectionsBody')}
        ctaLabel={t('emptyCollectionsCta')}
        onCtaPress={() => pushOnce('/(tabs)/home/collections')}
      />
    );
  }
  const known = [...collections, { ...FASHION_ENTRY_COLLECTION, title: fashion('title') }];
  return (
    <Animated.ScrollView {...scrollProps} contentContainerStyle={styles.content}>
      <FavoritesSectionLabel title={t('followedCollections')} count={categories.length} />
      {categories.map((item) => {
        const collection = collectionOf(item, known);
        const name = collection.alternativeTitle || collection.title;
        return (
          <Removable key={item.slug} item={item} name={name} style={styles.card}>
            <CollectionCard
              collection={collection}
              variant="large"
              fullWidth
              onPress={() => openFollowed(item)}
            />
          </Removable>
        );
      })}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: END_ROOM }, card: { marginLeft: 12 } });
