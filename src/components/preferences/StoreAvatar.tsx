import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { FAVORITE_STORE_AVATARS, type FavoriteStoreKey } from '@korvanta/constants';

/** A store's initial on its colour. Its name stands beside it, so screen readers pass over it. */
export function StoreAvatar({ store, small = false }: { store: FavoriteStoreKey; small?: boolean }) {
  const { initial, background, foreground } = FAVORITE_STORE_AVATARS[store];
  return (
    <View aria-hidden style={[styles.circle, small && styles.small, { backgroundColor: background }]}>
      <AppText size={small ? 'base' : 'lg'} style={{ color: foreground, fontWeight: '700' }}>
        {initial}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  small: { width: 32, height: 32 },
});
