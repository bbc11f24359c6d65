import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Award } from '@/components/design-system/icons';
import { LinearGradient } from '@/components/design-system/LinearGradient';
import { tints } from '@/components/design-system/tints';
import { ToggleSwitch, type ToggleSwitchProps } from '@/components/design-system/ToggleSwitch';
import type { DealNewsCategory } from '@/hooks/useDealNewsCategories';
import { getStoreAvatar } from '@korvanta/constants';

type Toggle = Pick<ToggleSwitchProps, 'value' | 'onValueChange' | 'disabled'>;

/** The news that the editors pick, across all stores. */
export function RecommendedBanner(toggle: Toggle) {
  const t = useTranslations('components.profile.notificationPreferences.recommended');
  return (
    <LinearGradient
      colors={[tints.faintOrange, '#FFE4CC']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.banner}
    >
      <View style={styles.ring} />
      <View style={styles.bannerTop}>
        <View style={styles.tile}>
          <Award size={26} color="#FFFFFF" />
        </View>
        <ToggleSwitch
          {...toggle}
          inBottomSheet
          accessibilityLabel={t('label')}
          accessibilityHint={t('description')}
        />
      </View>
      <AppText size={11} style={styles.eyebrow}>
        {t('eyebrow')}
      </AppText>
      <AppText size="xl" style={styles.ink}>
        {t('label')}
      </AppText>
      <AppText size="sm" style={styles.text}>
        {t('description')}
      </AppText>
    </LinearGradient>
  );
}

/** The news of one store. */
export function CategoryRow({
  category,
  divider,
  ...toggle
}: Toggle & { category: DealNewsCategory; divider: boolean }) {
  const t = useTranslations('components.profile.notificationPreferences');
  const { initial, background, foreground } = getStoreAvatar(category.slug, category.name);
  const subtitle = t('storeDescription', { store: category.name });
  return (
    <View style={[styles.row, divider && styles.divided]}>
      <View aria-hidden style={[styles.letter, { backgroundColor: background }]}>
        <AppText size="xl" style={{ color: foreground }}>
          {initial}
        </AppText>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.store}>{category.name}</AppText>
        <AppText size="sm" style={styles.text}>
          {subtitle}
        </AppText>
      </View>
      <ToggleSwitch
        {...toggle}
        inBottomSheet
        accessibilityLabel={subtitle}
        accessibilityHint={t('storesDescription')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 4, padding: 20, borderRadius: 24, overflow: 'hidden' },
  ring: {
    position: 'absolute',
    right: -50,
    bottom: -70,
    width: 180,
    height: 180,
    borderWidth: 26,
    borderColor: 'rgba(249, 115, 22, 0.08)',
    borderRadius: 90,
  },
  bannerTop: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
  },
  tile: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: tints.orange,
    transform: [{ rotate: '-8deg' }],
  },
  eyebrow: { color: '#9A3412', fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase' },
  ink: { color: greys.title },
  text: { color: greys.body, lineHeight: 20 },
  row: { minHeight: 88, flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: greys.line },
  letter: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  texts: { flex: 1, gap: 2 },
  store: { color: greys.ink, fontWeight: '600' },
});
