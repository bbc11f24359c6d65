import type { ListRenderItem } from '@shopify/flash-list';
import type { UseQueryResult } from '@tanstack/react-query';
import { type Href, router } from 'expo-router';
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { RefreshCw } from '@/components/design-system/icons';
import { AnimatedFlashList } from '@/components/design-system/layout/AnimatedFlashList';
import { SafeAreaView } from '@/components/design-system/layout/SafeAreaView';
import { BrandedPullToRefresh } from '@/components/design-system/pull-to-refresh/BrandedPullToRefresh';
import { TITLE_BAR_HEIGHT, TitleBar } from '@/components/design-system/TitleBar';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { triggerSelection } from '@/lib/platform/haptics';
import { classifyDealError } from '@korvanta/api';
import { blogPostKey } from '@korvanta/blog/posts';

import { BLOG_ACCENT, BLOG_ACCENT_INK, BLOG_RED, BLOG_SURFACE, WHITE } from '../palette';

interface Props<Row> {
  title: string;
  /** Where "back" leads when no screen came before. */
  fallback: Href;
  backTestID: string;
  /** An answer of null means that there is no such page. */
  query: UseQueryResult;
  loadingText: string;
  emptyText: string;
  header: ReactElement | null;
  rows: Row[];
  renderRow: ListRenderItem<Row>;
}

/** The frame of the two author screens: a bar, and below it the wait, the failure or the list. */
export function AuthorsPage<Row extends { id: string; slug: string }>({
  title,
  fallback,
  backTestID,
  query,
  loadingText,
  emptyText,
  header,
  rows,
  renderRow,
}: Props<Row>) {
  const t = useTranslations('components.pages.blog');
  const { bottom } = useSafeAreaInsets();
  const [isRefreshing, setIsRefreshing] = useState(false);
  useStatusBarStyle('dark');

  function goBack() {
    void triggerSelection();
    // The tabs can always go back to home; only a screen below this one counts.
    if (router.canDismiss()) router.back();
    else router.replace(fallback);
  }

  async function refresh() {
    setIsRefreshing(true);
    await query.refetch();
    setIsRefreshing(false);
  }

  const failure = !query.error
    ? 'notFound'
    : classifyDealError(query.error).type === 'network'
      ? 'unableToConnect'
      : 'loadError';

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <TitleBar
        title={title}
        onBack={goBack}
        backLabel={t('content.backAria')}
        backTestID={backTestID}
        largeButton
      />
      {query.isFetching && !isRefreshing ? (
        <View style={styles.waiting}>
          <ActivityIndicator aria-hidden size="small" color={BLOG_ACCENT} />
          <AppText size="sm" style={authorStyles.text}>
            {loadingText}
          </AppText>
        </View>
      ) : query.error || !query.data ? (
        <AppEmptyState
          title={t(`authors.${failure}`)}
          description={t('authors.errorDescription')}
          visual={<RefreshCw size={42} color={BLOG_RED} />}
          visualTone="error"
          actionLabel={t('content.tryAgain')}
          onAction={() => void query.refetch()}
          topChromeHeight={TITLE_BAR_HEIGHT}
        />
      ) : (
        <BrandedPullToRefresh refreshing={isRefreshing} onRefresh={refresh}>
          {({ androidPullStyle: _movedByWrapper, ...scrollProps }) => (
            <AnimatedFlashList
              {...scrollProps}
              data={rows}
              keyExtractor={blogPostKey}
              renderItem={renderRow}
              ListHeaderComponent={header}
              ListEmptyComponent={
                <AppText size="sm" style={styles.empty}>
                  {emptyText}
                </AppText>
              }
              contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 100 }}
              showsVerticalScrollIndicator={false}
            />
          )}
        </BrandedPullToRefresh>
      )}
    </SafeAreaView>
  );
}

export const authorStyles = StyleSheet.create({
  card: {
    marginBottom: 12,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: greys.line,
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
  padded: { gap: 10, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  filling: { flex: 1, gap: 2 },
  name: { fontWeight: '700', color: greys.ink },
  accent: { fontWeight: '600', color: BLOG_ACCENT_INK },
  text: { lineHeight: 20, color: greys.body },
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: BLOG_SURFACE },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  empty: {
    padding: 32,
    borderRadius: 20,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: greys.outline,
    textAlign: 'center',
    color: greys.body,
  },
});
