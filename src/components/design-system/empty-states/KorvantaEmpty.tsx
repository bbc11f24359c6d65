import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '../AppText';
import { RefreshCw } from '../firstIcons';
import { KorvantaLogoSad } from './KorvantaLogoSad';
import { greys } from '../greys';
import { useLiveNews } from '../useLiveNews';

/** In place of a deal list that the filters have left empty. */
export function KorvantaEmpty({ onResetFilters }: { onResetFilters?: () => void }) {
  const t = useTranslations('components.deals.emptyState');
  useLiveNews(t('title'), t('description'));
  return (
    <View accessibilityLiveRegion="polite" style={styles.container}>
      <View style={styles.figure}>
        <KorvantaLogoSad widthPercent={32} />
      </View>
      <AppText accessibilityRole="header" size="xl" style={styles.title}>
        {t('title')}
      </AppText>
      <AppText size="sm" style={styles.description}>
        {t('description')}
      </AppText>
      {onResetFilters && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('resetButton')}
          onPress={onResetFilters}
          style={({ pressed }) => [styles.reset, pressed && styles.pressed]}
        >
          <RefreshCw size={16} color={greys.label} />
          <AppText size="sm" style={styles.resetLabel}>
            {t('resetButton')}
          </AppText>
        </Pressable>
      )}
    </View>
  );
}

export default KorvantaEmpty;

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 32 },
  figure: { opacity: 0.7, marginBottom: 20 },
  title: { fontWeight: '600', color: greys.charcoal, textAlign: 'center' },
  description: { marginTop: 8, maxWidth: 280, lineHeight: 20, color: greys.muted, textAlign: 'center' },
  reset: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: 20,
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: greys.line,
    backgroundColor: greys.fill,
  },
  pressed: { backgroundColor: greys.line },
  resetLabel: { flexShrink: 1, fontWeight: '600', color: greys.label },
});
