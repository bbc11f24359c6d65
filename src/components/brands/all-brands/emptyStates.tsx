/*
 * Gives the brands screen what it shows in place of rows: a failed load, a search without results,
 * or no followed brands. Each component takes its texts from the same translations and offers one
 * action. Retrying and browsing are left to the caller, while the product search navigates and
 * tracks by itself.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { KorvantaLogoSad } from '@/components/design-system/empty-states/KorvantaLogoSad';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAnalyticsSource } from '@/hooks/useAnalyticsSource';
import { pushOnce } from '@/lib/navigation/moves';
import { classifyDealError } from '@korvanta/api';

import { LoadFailure } from '../LoadFailure';

export function BrandsFailure({ error, onRetry }: { error?: unknown; onRetry: () => void }) {
  const t = useTranslations('components.pages.brands');
  const { type } = classifyDealError(error);
  // Network and backend errors have their own message; any other type falls to the general one.
  const message = t(type === 'network' ? 'errorNetwork' : type === 'backend' ? 'errorBackend' : 'loadFailed');
  return <LoadFailure message={message} retryLabel={t('retry')} onRetry={onRetry} />;
}

export function NoBrandResults({ query }: { query: string }) {
  const t = useTranslations('components.pages.brands');
  const { track } = useAnalytics();
  const { getCurrentSource, getCurrentSourcePathBreakdown } = useAnalyticsSource();

  function searchProducts() {
    // Read once before the move, so the route and the event carry the same path.
    const [source, from] = [getCurrentSource(), getCurrentSourcePathBreakdown(['brands_no_results'])];
    // When pushOnce makes no move, nothing is tracked, so the event stands for searches that were
    // opened. Route parameters are text, hence 'false' as a string.
    if (!pushOnce({ pathname: '/search', params: { from, searchQuery: query, autoFocus: 'false' } })) return;
    track('clicked_search_products_from_brands', { query, source, source_path_breakdown: from });
  }

  return (
    <View style={styles.block}>
      <View style={styles.picture}>
        <KorvantaLogoSad widthPercent={28} />
      </View>
      <AppText accessibilityRole="header" size="lg" style={styles.title}>
        {t('noResultsTitle', { query })}
      </AppText>
      <AppText size="sm" style={styles.subtitle}>
        {t('noResultsSubtitle')}
      </AppText>
      <PrimaryAction label={t('searchProductsCta', { query })} onPress={searchProducts} />
    </View>
  );
}

/**
 * The caller decides where onBrowse leads; this component changes no tab itself.
 */
export function NoFollowedBrands({ onBrowse }: { onBrowse: () => void }) {
  const t = useTranslations('components.pages.brands');
  return (
    <ContentState
      kind="empty"
      placement="screen"
      visualVariant="brands"
      title={t('followingEmptyTitle')}
      description={t('followingEmptyBody')}
      action={{ label: t('followingEmptyCta'), onPress: onBrowse }}
      testID="brands-following-empty"
    />
  );
}

/**
 * Margins add to the gap of 7: the picture has 14 beneath it, and the subtitle 19 before the
 * button.
 */
const styles = StyleSheet.create({
  block: { gap: 7, paddingHorizontal: 24, paddingTop: 32 },
  picture: { alignItems: 'center', marginBottom: 7 },
  title: { fontWeight: '600', textAlign: 'center', color: greys.ink },
  subtitle: { marginBottom: 12, textAlign: 'center', color: greys.muted },
});
