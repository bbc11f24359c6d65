import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AlertText } from '@/components/design-system/AlertText';
import { ContentState } from '@/components/design-system/ContentState';
import { PrimaryAction } from '@/components/design-system/primary-action';

import { COMMUNITY_BODY, COMMUNITY_MUTED } from '../palette';
import type { FeedState } from './feedState';

const FAILURE_TITLES = { network: 'networkError', backend: 'backendError', unknown: 'error' } as const;

export function FeedFailure({
  failure,
  onRetry,
}: {
  failure: NonNullable<FeedState['failure']>;
  onRetry: () => void;
}) {
  const t = useTranslations('components.pages.community.feed');
  const common = useTranslations('common');
  return (
    <ContentState
      kind="error"
      title={t(FAILURE_TITLES[failure])}
      description={failure === 'unknown' ? common('retryDescription') : t('error')}
      action={{ label: t('tryAgain'), onPress: onRetry }}
    />
  );
}

interface EmptyProps {
  query: string;
  isFiltered: boolean;
  onClearSearch: () => void;
  onClearFilters: () => void;
}

export function EmptyFeed({ query, isFiltered, onClearSearch, onClearFilters }: EmptyProps) {
  const t = useTranslations('components.pages.community');
  function texts() {
    if (query) {
      const action = { label: t('search.clear'), onPress: onClearSearch };
      return { title: t('search.emptyTitle', { query }), description: t('search.emptyBody'), action };
    }
    if (!isFiltered) return { title: t('feed.empty'), description: t('feed.emptySubtext') };
    const action = { label: t('filters.clearAll'), onPress: onClearFilters };
    return { title: t('filters.emptyTitle'), description: t('filters.emptyBody'), action };
  }
  return (
    <ContentState
      kind="empty"
      placement="section"
      visualVariant="community"
      testID="community-empty-state"
      {...texts()}
    />
  );
}

export function FeedFooter({ nextPage, onRetry }: { nextPage: FeedState['nextPage']; onRetry: () => void }) {
  const t = useTranslations('components.pages.community.feed');
  if (nextPage === 'loading') {
    return (
      <ActivityIndicator
        accessibilityLabel={t('loadingMore')}
        color={COMMUNITY_MUTED}
        style={styles.footer}
      />
    );
  }
  if (!nextPage) return null;
  return (
    <View testID="community-load-more-error" style={styles.footer}>
      <AlertText size="sm" style={styles.message}>
        {t('loadMoreError')}
      </AlertText>
      <PrimaryAction
        label={t('tryAgain')}
        size="small"
        variant="white"
        testID="community-load-more-retry"
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 10, paddingVertical: 20 },
  message: { textAlign: 'center', color: COMMUNITY_BODY },
});
