import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { FilterLoadingSpinner } from '@/components/design-system/filters/FilterLoadingSpinner';
import { getCollectionChromePresentation } from '@/lib/collections/collectionPresentation';
import type { Collection } from '@korvanta/api';

import { CollectionAmbientBackground } from '../CollectionAmbientBackground';
import { COLLECTION_CATALOG_HEADER_HEIGHT } from '../CollectionHeader';
import { RisingGlass } from '../RisingGlass';

interface Props extends PropsWithChildren {
  collection: Collection;
  scrollY: SharedValue<number>;
  height: number;
  onHeightChange: (height: number) => void;
  hasBanner: boolean;
  isUpdating: boolean;
}

/** What stays over the top of the list: the collection's colour, and the header's sections on it. */
export function CollectionChrome({
  collection,
  scrollY,
  height,
  onHeightChange,
  hasBanner,
  isUpdating,
  children,
}: Props) {
  const t = useTranslations('components.home');
  const presentation = getCollectionChromePresentation(collection);
  return (
    <View
      style={styles.chrome}
      onLayout={({ nativeEvent: { layout } }) => {
        if (Math.abs(layout.height - height) >= 0.5) onHeightChange(layout.height);
      }}
    >
      {presentation !== 'solid' && <RisingGlass scrollY={scrollY} surfaceColor="#FFFFFF" />}
      <CollectionAmbientBackground
        selectedCollection={collection}
        scrollY={scrollY}
        presentation={presentation}
        height={height + (hasBanner ? COLLECTION_CATALOG_HEADER_HEIGHT : 0)}
      />
      {children}
      {isUpdating && (
        <View style={styles.updating}>
          <FilterLoadingSpinner message={t('loading.updating')} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chrome: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10, pointerEvents: 'box-none' },
  // Outside the chrome's height, or the list would jump with every load.
  updating: { position: 'absolute', top: '100%', left: 0, right: 0, pointerEvents: 'none' },
});
