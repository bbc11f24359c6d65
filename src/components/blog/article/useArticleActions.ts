import { useState } from 'react';
import { useLocale, useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { useStableHandler } from '@/hooks/useStableHandler';
import { WEB_ORIGIN } from '@/lib/navigation/linkHosts';
import { pushOnce } from '@/lib/navigation/moves';
import { acquireNavigationLock } from '@/lib/navigation/navigation-lock';
import { openContentLink } from '@/lib/navigation/openContentLink';
import { cancelBlogReminder, hasBlogReminder, scheduleBlogReminder } from '@/lib/notifications/blogReminders';
import { askUnaskedShopper } from '@/lib/notifications/pushToken';
import { triggerSelection } from '@/lib/platform/haptics';
import { openShareSheet } from '@/lib/platform/openShareSheet';
import { getNativeMarketplaceId } from '@/stores/marketplace-store';
import type { BlogPost } from '@korvanta/api';
import { formatDate } from '@korvanta/blog/dates';
import { getInternalPostSlug } from '@korvanta/blog/internalPostSlug';
import { addBrimfenVisit, isExternalUrl, isStoreUrl } from '@korvanta/blog/links';

import { articleHref, authorHref } from '../articleRoutes';
import { postProperties, titledPostProperties } from '../blogEvents';
import { logOpeningFailure } from '../blogFailure';
import { useBlogTracking } from '../useBlogTracking';

const page = 'blog_detail';

export function useArticleActions(slug: string, post: BlogPost | undefined) {
  const t = useTranslations('components.pages.blog');
  const locale = useLocale();
  const { track, place } = useBlogTracking();
  const [hasReminder, setHasReminder] = useState(() => hasBlogReminder(slug));
  const { run } = useOneAtATime();

  async function changeReminder() {
    if (!post?.deal_live_date) return;
    void triggerSelection();
    if (!hasReminder) await askUnaskedShopper(getNativeMarketplaceId());
    if (hasReminder) await cancelBlogReminder(post.slug);
    else if (!(await scheduleBlogReminder(post))) return;
    setHasReminder(!hasReminder);
    showToast(
      hasReminder
        ? t('reminderCancelled')
        : t('reminderSet', { date: formatDate(post.deal_live_date, 'short', locale) }),
    );
    const cta_type = hasReminder ? 'cancel_reminder' : 'remind_me';
    track('clicked_blog_cta', { cta_type, page, ...postProperties(post), source: place().source });
  }

  function share() {
    if (!post) return;
    const url = `${WEB_ORIGIN}/blog/${post.slug}`;
    track('clicked_blog_cta', {
      cta_type: 'share_blog_post',
      cta_target: url,
      page,
      ...titledPostProperties(post),
      ...place('share'),
    });
    openShareSheet({ message: `${post.title}\n\n${url}`, url }).catch((error) =>
      logOpeningFailure('Failed to share blog post', error),
    );
  }

  function openAuthor(authorSlug: string) {
    const way = place(authorSlug);
    if (!post || !pushOnce(authorHref(authorSlug))) return;
    void triggerSelection();
    const author = { blog_author_slug: authorSlug, blog_author_name: post.author };
    track('clicked_blog_author', { ...author, page, ...postProperties(post), ...way });
  }

  // The body is drawn once, so this keeps its identity.
  const openLink = useStableHandler((url: string) => {
    if (!post) return;
    const isExternal = isExternalUrl(url);
    const properties = { page, ...titledPostProperties(post), ...place('link_click') };
    track('clicked_blog_link', { url, link_type: isExternal ? 'external' : 'internal', ...properties });
    track('clicked_blog_cta', { cta_type: 'blog_content_link', cta_target: url, ...properties });

    const linkedSlug = getInternalPostSlug(url);
    if (linkedSlug) {
      const from = properties.source_path_breakdown.join(',');
      if (linkedSlug !== post.slug && pushOnce(articleHref({ slug: linkedSlug, from })))
        void triggerSelection();
      return;
    }
    if (isExternal && !isStoreUrl(url))
      void addBrimfenVisit({
        url,
        source: 'mobile',
        blogPostId: post.id,
        blogPostSlug: post.slug,
        blogPostTitle: post.title,
      });
    openContentLink(url, acquireNavigationLock).catch((error) =>
      logOpeningFailure('Failed to open blog link', error),
    );
  });

  const toggleReminder = () =>
    void run(changeReminder, (error) => logOpeningFailure('Failed to change blog reminder', error));

  return { hasReminder, toggleReminder, share, openAuthor, openLink };
}
