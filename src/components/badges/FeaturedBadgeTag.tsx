import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { tints } from '@/components/design-system/tints';

import { FilledStar } from './FilledStar';
import { GAME_COLORS } from './gameColors';

/** Marks the badge that stands beside its owner's name on posts. */
export function FeaturedBadgeTag() {
  const t = useTranslations('components.profile.badges');
  return (
    <View style={styles.tag} testID="featured-badge-tag">
      <FilledStar size={10} color={GAME_COLORS.primary} />
      <AppText size={10} numberOfLines={1} style={styles.label}>
        {t('showcase.featured')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 18,
    paddingHorizontal: 7,
    borderRadius: 9999,
    backgroundColor: tints.paleOrange,
  },
  label: { fontWeight: '700', color: tints.deepOrange },
});
