import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { ContentState } from '@/components/design-system/ContentState';
import { greys } from '@/components/design-system/greys';
import { pushOnce } from '@/lib/navigation/moves';

import { FavoritesEmptyState } from '../FavoritesEmptyState';

/* What the favorites screen and the list of liked deals both show among their deals. */

export function NoLikedDeals({ testID }: { testID?: string }) {
  const t = useTranslations('components.pages.favorites');
  return (
    <View style={styles.empty} testID={testID}>
      <FavoritesEmptyState
        title={t('emptyDealsTitle')}
        body={t('emptyDealsBody')}
        ctaLabel={t('emptyDealsCta')}
        onCtaPress={() => pushOnce('/(tabs)/home')}
        topChromeHeight={0}
      />
    </View>
  );
}

export function RecommendationsError({ onRetry, testID }: { onRetry: () => void; testID: string }) {
  const t = useTranslations('components.pages.favorites');
  return (
    <ContentState
      kind="error"
      placement="section"
      title={t('recommendationsErrorTitle')}
      description={t('recommendationsErrorBody')}
      action={{ label: t('retry'), onPress: onRetry }}
      testID={testID}
    />
  );
}

export const ListSpinner = () => (
  <ActivityIndicator size="small" color={greys.muted} style={styles.spinner} />
);

const styles = StyleSheet.create({
  empty: { minHeight: 280, paddingVertical: 16 },
  spinner: { paddingVertical: 16 },
});
