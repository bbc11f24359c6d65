import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FavoriteIconButton } from '../FavoriteIconButton';

/** All hearts stand for the same thing, so they change together. */
export default function FavoriteIconButtonExample() {
  const label = useTranslations('native.designSystem')('iconActionFavorite');
  const [selected, setSelected] = useState(false);
  return (
    <View style={styles.hearts}>
      {[20, 32, 48].map((size) => (
        <FavoriteIconButton
          key={size}
          size={size}
          selected={selected}
          onPress={() => setSelected(!selected)}
          accessibilityLabel={label}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  hearts: { flexDirection: 'row', alignItems: 'center', gap: 56, paddingHorizontal: 40, paddingVertical: 56 },
});
