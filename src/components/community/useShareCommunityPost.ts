import { useCallback } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { triggerSelection } from '@/lib/platform/haptics';
import { openShareSheet } from '@/lib/platform/openShareSheet';
import type { CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource, postEventProperties } from '@korvanta/community-analytics';
import { communityPostShareUrl } from '@korvanta/community-post-links';

export function useShareCommunityPost(source: CommunitySource): (post: CommunityPost) => Promise<void> {
  const t = useTranslations('components.pages.community');
  const { track } = useAnalytics();
  return useCallback(
    async (post) => {
      void triggerSelection();
      const url = communityPostShareUrl(post.id);
      const message = `${t('postPage.shareMessage', { title: post.title })}\n\n${url}`;
      try {
        const { action } = await openShareSheet({ message, url, title: post.title });
        if (action === 'shared') track(COMMUNITY_EVENTS.postShared, postEventProperties(post, source));
      } catch (error) {
        showToast(t('post.shareFailed'), { tone: 'error' });
        logCommunityFailure('post share', error, 'UI');
      }
    },
    [source, t, track],
  );
}
