import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { Clock, FlameIcon, TrendingUp } from '@/components/design-system/icons';
import { Colors } from '@/components/design-system/layout/Colors';

import { CollectionPlaceholders } from './CollectionsPreview';
import { discoveryStyles as look, Entry, SectionTitle } from './discoveryParts';
import { RecentSearchChip, TrendingSearchChip } from './searchChips';

const DELAYS_MS = { recentTitle: 0, recentChips: 20, trendingTitle: 40, trendingChips: 60 };
const EMPHASIZED_TERMS = 3;
const SKELETON_CHIP_WIDTHS = [96, 132, 84, 116, 104, 76];

interface Props extends PropsWithChildren {
  recentSearches: readonly string[];
  onRecentPress: (query: string) => void;
  onRemoveRecent: (query: string) => void;
  /** Without it there is no "Clear all". */
  onClearAllRecent?: () => void;
  trendingSearches: readonly string[];
  onTrendingPress: (term: string) => void;
  isReady?: boolean;
}

/** What a search offers before anything is typed: recent searches, trending ones, then the host's children. */
export function SearchDiscoveryContent({
  recentSearches,
  onRecentPress,
  onRemoveRecent,
  onClearAllRecent,
  trendingSearches,
  onTrendingPress,
  isReady = true,
  children,
}: Props) {
  const t = useTranslations('components.layout.searchDiscovery');
  if (!isReady) return <DiscoverySkeleton />;
  return (
    <View>
      <View style={look.section}>
        <Entry delayMs={DELAYS_MS.recentTitle} style={styles.recentHeader}>
          <SectionTitle icon={<Clock size={16} color={greys.muted} />} title={t('recent')} />
          {recentSearches.length > 0 && onClearAllRecent && (
            <AppPressable accessibilityRole="button" hitSlop={12} onPress={onClearAllRecent}>
              <AppText size="sm" style={styles.clearAll}>
                {t('clearAll')}
              </AppText>
            </AppPressable>
          )}
        </Entry>
        <View style={[look.chips, look.recentBody]}>
          {recentSearches.map((query, index) => (
            <Entry key={query} delayMs={DELAYS_MS.recentChips} index={index}>
              <RecentSearchChip
                query={query}
                onPress={() => onRecentPress(query)}
                onRemove={() => onRemoveRecent(query)}
              />
            </Entry>
          ))}
          {recentSearches.length === 0 && (
            <Entry delayMs={DELAYS_MS.recentChips}>
              <AppText size="sm" style={styles.hint}>
                {t('noRecentHint')}
              </AppText>
            </Entry>
          )}
        </View>
      </View>

      <View style={[look.section, look.ruled]}>
        <Entry delayMs={DELAYS_MS.trendingTitle}>
          <SectionTitle icon={<FlameIcon size={16} color={Colors.light.tint} />} title={t('trending')} />
        </Entry>
        <View style={[look.chips, look.trendingBody]}>
          {trendingSearches.map((term, index) => (
            <Entry key={term} delayMs={DELAYS_MS.trendingChips} index={index} style={look.chip}>
              <TrendingSearchChip
                term={term}
                emphasized={index < EMPHASIZED_TERMS}
                icon={index < EMPHASIZED_TERMS && <TrendingUp size={14} color={Colors.light.tint} />}
                onPress={() => onTrendingPress(term)}
                testID="trending-search-chip"
              />
            </Entry>
          ))}
        </View>
      </View>
      {children}
    </View>
  );
}

function DiscoverySkeleton() {
  return (
    <View aria-hidden testID="search-discovery-skeleton">
      <View style={look.section}>
        <View style={styles.titleBar} />
        <View style={look.recentBody} />
      </View>
      <View style={[look.section, look.ruled]}>
        <View style={styles.titleBar} />
        <View style={[look.chips, look.trendingBody]}>
          {SKELETON_CHIP_WIDTHS.map((width) => (
            <View key={width} style={[styles.pill, { width }]} />
          ))}
        </View>
      </View>
      <View style={[look.section, look.ruled]}>
        <View style={styles.titleBar} />
        <CollectionPlaceholders />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  recentHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clearAll: { fontWeight: '500', color: Colors.light.tint },
  hint: { color: greys.muted },
  titleBar: { width: 104, height: 22, borderRadius: 8, backgroundColor: greys.fill },
  pill: { height: 38, borderRadius: 19, backgroundColor: greys.fill },
});
