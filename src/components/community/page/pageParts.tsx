import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { ContentState } from '@/components/design-system/ContentState';
import { greys } from '@/components/design-system/greys';

import {
  COMMUNITY_CARD,
  COMMUNITY_HAIRLINE,
  COMMUNITY_INK,
  COMMUNITY_SUBTLE,
  COMMUNITY_SURFACE,
} from '../palette';
import { leavePage } from './pageRoute';
import type { PageState } from './usePageRecord';

interface NoticeProps {
  state: PageState<unknown>;
  subject: 'post' | 'profile';
  onRetry: () => void;
}

/** Stands in for a post or a member that is on its way, is gone, or did not come. */
export function PageNotice({ state, subject, onRetry }: NoticeProps) {
  const t = useTranslations('components.pages.community');
  const page = subject === 'post' ? 'postPage' : 'userPage';
  const testID = `community-${subject}-${state.status}`;

  if (state.status === 'missing') {
    return (
      <PageMissing title={t(`${page}.notFoundTitle`)} body={t(`${page}.notFoundBody`)} testID={testID} />
    );
  }
  if (state.status !== 'error') {
    return (
      <PageSpinner label={t(subject === 'post' ? 'postPage.loading' : 'userPage.title')} testID={testID} />
    );
  }
  return (
    <ContentState
      kind="error"
      title={t(state.failure === 'unknown' ? `${page}.loadError` : `feed.${state.failure}Error`)}
      description={t(`${page}.loadError`)}
      action={{ label: t('feed.tryAgain'), onPress: onRetry }}
      testID={testID}
    />
  );
}

export function PageMissing({ title, body, testID }: { title: string; body: string; testID: string }) {
  const t = useTranslations('components.pages.community.postPage');
  return (
    <ContentState
      kind="empty"
      visualVariant="community"
      title={title}
      description={body}
      action={{ label: t('backToCommunity'), onPress: leavePage }}
      testID={testID}
    />
  );
}

export function PageSpinner({ label, testID }: { label: string; testID: string }) {
  return (
    <ActivityIndicator
      accessibilityLabel={label}
      testID={testID}
      color={COMMUNITY_SUBTLE}
      style={pageStyles.fill}
    />
  );
}

export function SectionTitle({ children }: { children: string }) {
  return (
    <AppText accessibilityRole="header" size="lg" style={styles.title}>
      {children}
    </AppText>
  );
}

export function CountBubble({ count, label }: { count: number; label?: string }) {
  return (
    <View style={styles.bubble}>
      <AppText size={13} accessibilityLabel={label} style={styles.count}>
        {count}
      </AppText>
    </View>
  );
}

export const pageStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COMMUNITY_SURFACE },
  fill: { flex: 1 },
  card: {
    padding: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: COMMUNITY_HAIRLINE,
    backgroundColor: COMMUNITY_CARD,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

const styles = StyleSheet.create({
  title: { fontWeight: '700', color: COMMUNITY_INK },
  bubble: {
    minWidth: 26,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: greys.line,
  },
  count: { fontWeight: '700', fontVariant: ['tabular-nums'], color: greys.label },
});
