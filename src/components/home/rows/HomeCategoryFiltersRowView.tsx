import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useTranslations } from 'use-intl';

import { FilterLoadingSpinner } from '@/components/design-system/filters/FilterLoadingSpinner';
import { CategoryFilter } from '@/components/filters/CategoryFilter';

import { fadingOut, type Handoff } from '../chrome/handoff';
import { HOME_SEARCH_ROW_HEIGHT } from '../homeLayout';

interface HomeCategoryFiltersRowViewProps {
  handoff: Handoff;
  showUpdating: boolean;
}

/** The category pills, and below them the word that the deals are being replaced. */
export function HomeCategoryFiltersRowView({ handoff, showUpdating }: HomeCategoryFiltersRowViewProps) {
  const { progress, showCompactSearch } = handoff;
  const t = useTranslations('components.homeIndex');
  const fading = useAnimatedStyle(() => ({ opacity: fadingOut(progress.get()) }));
  return (
    <>
      <Animated.View style={[styles.line, showCompactSearch && styles.untouchable, fading]}>
        <CategoryFilter />
      </Animated.View>
      {showUpdating && (
        <View style={styles.updating}>
          <FilterLoadingSpinner message={t('updatingDeals')} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { height: HOME_SEARCH_ROW_HEIGHT, marginBottom: 3.5, justifyContent: 'center' },
  untouchable: { pointerEvents: 'none' },
  updating: { paddingVertical: 8 },
});
