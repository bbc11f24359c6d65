import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { greys } from '@/components/design-system/greys';
import { X } from '@/components/design-system/icons';
import { type FavoriteItem, useFavorites } from '@/hooks/useFavorites';
import { changePlace } from '@/lib/navigation/doublePress';

export const REMOVE_ROOM = 16;
/** Below the last thing on every tab. */
export const END_ROOM = 110;

interface RemovableProps extends PropsWithChildren {
  item: FavoriteItem;
  name: string;
  style?: StyleProp<ViewStyle>;
}

/** A followed thing's card, with the cross that unfollows it on its corner. */
export function Removable({ item, name, style, children }: RemovableProps) {
  const t = useTranslations('components.pages.favorites');
  const { toggleFavorite } = useFavorites();

  function remove() {
    // The next card comes to stand here.
    changePlace();
    // A refused removal has already brought the card back.
    toggleFavorite(item).catch(() => {});
  }

  return (
    <View style={[styles.box, style]}>
      {children}
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={t('removeFavorite', { name })}
        hitSlop={8}
        onPress={remove}
        style={styles.remove}
        testID={`remove-favorite-${item.type === 'brand' ? 'brand' : 'collection'}-${item.slug}`}
      >
        <X size={16} color={greys.label} />
      </AppPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: REMOVE_ROOM, paddingRight: REMOVE_ROOM },
  remove: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
    boxShadow: '0px 1px 5px rgba(17, 24, 39, 0.2)',
  },
});
