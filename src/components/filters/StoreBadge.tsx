import { StyleSheet, View } from 'react-native';

import { AppText } from '@/components/design-system/AppText';
import { filterColors } from '@/components/design-system/filter-tokens';
import { Store } from '@/components/design-system/firstIcons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { getStoreAvatar } from '@korvanta/constants';
import type { StoreFilter } from '@korvanta/utils/deals/storeFilters';

/** A store's letter on its colours; for "all stores", a shop icon. */
export function StoreBadge({ store, size = 32 }: { store: StoreFilter; size?: number }) {
  const frame = [styles.badge, { width: size, height: size, borderRadius: size / 2 }];
  if (store === 'all') {
    return (
      <View style={[frame, styles.all]}>
        <Store size={Math.round(size * 0.55)} color="#FFFFFF" />
      </View>
    );
  }
  const { initial, foreground, background, gradient } = getStoreAvatar(store, store);
  return (
    <LinearGradient
      aria-hidden
      colors={gradient ?? [background, background]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={frame}
    >
      <AppText size={Math.round(size * 0.45)} style={[styles.initial, { color: foreground }]}>
        {initial}
      </AppText>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  all: { backgroundColor: filterColors.primary },
  initial: { fontWeight: '700' },
});
