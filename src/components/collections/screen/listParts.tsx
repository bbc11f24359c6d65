/*
 * Supplies three small pieces for a list of deals: a plain heading, a heading in a band with an
 * icon, and a tall spinner. They keep no state; their words come from a prop or the translations.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Compass } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';

export function ItemsSectionTitle({ title }: { title?: string }) {
  return (
    <AppText accessibilityRole="header" size="lg" style={[styles.heading, styles.itemsTitle]}>
      {title}
    </AppText>
  );
}

/**
 * The band has an opaque background, so rows that scroll beneath it while it is pinned do not show
 * through.
 */
export function ExploreBand() {
  const t = useTranslations('components.pages.collections');
  return (
    <View style={styles.band}>
      <View style={styles.badge}>
        <Compass size={18} color={Colors.light.tint} />
      </View>
      <AppText accessibilityRole="header" style={[styles.heading, styles.bandTitle]}>
        {t('exploreMore')}
      </AppText>
    </View>
  );
}

/**
 * Takes nine tenths of the window, 720 of 800, and follows a rotation because the hook renders
 * again when the window changes.
 */
export function FallbackLoader() {
  const { height } = useWindowDimensions();
  return <ActivityIndicator size="large" color={Colors.light.tint} style={{ height: 0.9 * height }} />;
}

/**
 * The badge's radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  heading: { fontWeight: '700', color: greys.ink },
  itemsTitle: { paddingHorizontal: 14, paddingTop: 14, paddingBottom: 7 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10.5,
    paddingHorizontal: 14,
    paddingVertical: 10.5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: greys.line,
    backgroundColor: '#fff',
  },
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF1EB',
  },
  bandTitle: { flex: 1 },
});
