import { type Href, router, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslations } from 'use-intl';

import { AppText } from '@/components/design-system/AppText';
import { AppEmptyState } from '@/components/design-system/empty-states/AppEmptyState';
import { greys } from '@/components/design-system/greys';
import { IconAction } from '@/components/design-system/icon-action';
import {
  AlertCircle,
  BellFillIcon,
  BellIcon,
  ChevronLeftIcon,
  ShareIcon,
} from '@/components/design-system/icons';
import { SectionErrorBoundary } from '@/components/design-system/SectionErrorBoundary';
import { useByTheClock } from '@/hooks/useByTheClock';
import { useStatusBarStyle } from '@/hooks/useStatusBarStyle';
import { useWindowContentLayout } from '@/hooks/useWindowContentLayout';
import { firstRouteParam } from '@/lib/navigation/routeParams';
import { triggerSelection } from '@/lib/platform/haptics';
import type { BlogPost } from '@korvanta/api';
import { isBlogDealUpcoming } from '@korvanta/blog/dates';

import { articleBackPath, type ArticleParams } from './article/articleBack';
import { ArticleHead } from './article/ArticleHead';
import { articleStyles } from './article/articleStyles';
import { BlogContentWithWidgets } from './article/BlogContentWithWidgets';
import { BlogDetailSkeleton } from './article/BlogDetailSkeleton';
import { DealNewsNotifyCTA } from './article/DealNewsNotifyCTA';
import { RelatedPostsSection } from './article/RelatedPostsSection';
import { useArticle } from './article/useArticle';
import { useArticleActions } from './article/useArticleActions';
import { useProgressiveReveal } from './article/useProgressiveReveal';
import { dwellProperties, titledPostProperties } from './blogEvents';
import { BLOG_BLUE, BLOG_RED, BLOG_SURFACE, WHITE } from './palette';
import { useBlogTracking } from './useBlogTracking';

const BUTTON = 40;
const ICON = { size: 20, color: greys.ink };

export function BlogDetailScreen() {
  const params: ArticleParams = useLocalSearchParams();
  const slug = firstRouteParam(params.slug) ?? '';
  return <BlogDetailScreenContent key={slug} slug={slug} params={params} />;
}

function BlogDetailScreenContent({ slug, params }: { slug: string; params: ArticleParams }) {
  const t = useTranslations('components.pages.blog');
  const safeArea = useSafeAreaInsets();
  const { headerTopInset, contentInsets } = useWindowContentLayout();
  const { post, markdown, related, isLoading, failureTitle, retry } = useArticle(slug);
  const { hasReminder, toggleReminder, share, openAuthor, openLink } = useArticleActions(slug, post);
  const isUpcoming = useByTheClock(() => isBlogDealUpcoming(post?.deal_live_date));
  const hasFailed = !isLoading && !post;
  useStatusBarStyle(hasFailed ? 'dark' : 'light');
  useViewAndDwell(isLoading ? undefined : post);

  function goBack() {
    void triggerSelection();
    // Not `canGoBack`: the tabs can always go back to home, which would leave the article standing in its tab.
    const path = articleBackPath(params, router.canDismiss());
    if (path) router.replace(path as Href);
    else router.back();
  }

  return (
    <View style={[styles.screen, hasFailed && styles.failed]}>
      <View
        style={[
          styles.toolbar,
          { top: headerTopInset + 8, left: safeArea.left + 16, right: safeArea.right + 16 },
        ]}
      >
        <IconAction
          size={BUTTON}
          accessibilityLabel={t('content.backAria')}
          testID="blog-detail-back-button"
          onPress={goBack}
        >
          <ChevronLeftIcon {...ICON} />
        </IconAction>
        <View style={styles.actions}>
          {isUpcoming && (
            <IconAction
              size={BUTTON}
              accessibilityLabel={t(hasReminder ? 'reminderSetShort' : 'remindMe')}
              testID="blog-detail-remind-button"
              onPress={toggleReminder}
            >
              {hasReminder ? <BellFillIcon {...ICON} color={BLOG_BLUE} /> : <BellIcon {...ICON} />}
            </IconAction>
          )}
          {!hasFailed && (
            <IconAction
              size={BUTTON}
              accessibilityLabel={t('content.shareAria')}
              testID="blog-detail-share-button"
              onPress={share}
            >
              <ShareIcon {...ICON} />
            </IconAction>
          )}
        </View>
      </View>
      <View style={[styles.page, { marginLeft: contentInsets.left, marginRight: contentInsets.right }]}>
        {isLoading ? (
          <BlogDetailSkeleton
            dealEndDate={firstRouteParam(params.deal_end_date)}
            dealLiveDate={firstRouteParam(params.deal_live_date)}
          />
        ) : post ? (
          <ScrollView
            testID="blog-detail-scroll"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[articleStyles.column, { paddingBottom: safeArea.bottom + 32 }]}
          >
            <ArticleHead post={post} onOpenAuthor={openAuthor} />
            <View testID="blog-detail-content" style={articleStyles.bodyCard}>
              {markdown.trim() ? (
                <BlogContentWithWidgets content={markdown} onLinkPress={openLink} />
              ) : (
                <AppText style={styles.noContent}>{t('content.contentNotAvailable')}</AppText>
              )}
            </View>
            <ArticleFoot post={post} related={related} />
          </ScrollView>
        ) : (
          <AppEmptyState
            title={failureTitle}
            description={t('content.errorDescription')}
            visual={<AlertCircle size={42} color={BLOG_RED} />}
            visualTone="error"
            actionLabel={t('content.tryAgain')}
            onAction={retry}
            topChromeHeight={48}
          />
        )}
      </View>
    </View>
  );
}

/** Comes after the first lines, so that they need not wait for it. */
function ArticleFoot({ post, related }: { post: BlogPost; related: BlogPost[] }) {
  if (useProgressiveReveal(1, 0) === 0) return null;
  return (
    <>
      <DealNewsNotifyCTA source="blog_detail" post={post} placement="bottom" />
      <SectionErrorBoundary name="related_posts">
        <RelatedPostsSection posts={related} />
      </SectionErrorBoundary>
    </>
  );
}

function useViewAndDwell(shown: BlogPost | undefined) {
  const { track, place } = useBlogTracking();
  useEffect(() => {
    if (!shown) return;
    const since = Date.now();
    const properties = { ...titledPostProperties(shown), ...place(shown.slug) };
    track('viewed_blog_post', properties);
    return () => void track('blog_post_dwell_time', { ...properties, ...dwellProperties(since) });
  }, [shown, track, place]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: BLOG_SURFACE },
  failed: { backgroundColor: WHITE },
  page: { flex: 1 },
  toolbar: {
    position: 'absolute',
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  actions: { flexDirection: 'row', gap: 12, pointerEvents: 'box-none' },
  noContent: { paddingVertical: 24, textAlign: 'center', color: greys.muted },
});
