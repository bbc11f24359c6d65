import { useCallback, useState } from 'react';
import { useTranslations } from 'use-intl';

import { showToast } from '@/components/design-system/toast';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { publishCommunityPostUpdate } from '@/lib/community/postUpdates';
import { sendDeletion } from '@/lib/lostAnswers';
import { pushOnce } from '@/lib/navigation/moves';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { api, type CommunityPost } from '@korvanta/api';
import { COMMUNITY_EVENTS, type CommunitySource } from '@korvanta/community-analytics';

import { CommunityReportSheet } from './CommunityReportSheet';
import { CommunityPostEditSheet } from './sheets/CommunityPostEditSheet';
import { PostMenu } from './sheets/PostMenu';
import { useCommunityModerator } from './useCommunityModerator';
import { useShareCommunityPost } from './useShareCommunityPost';
import { useVoting } from './vote/useVoting';

interface Options {
  source: CommunitySource;
  /** The path to return to after sign-in. */
  authNext: string;
  onDeleted?: (post: CommunityPost) => void;
}

/** What can be done with a post, wherever it shows. The caller draws `sheets` once; cards may keep the actions. */
export function useCommunityPostActions({ source, authNext, onDeleted }: Options) {
  const t = useTranslations('components.pages.community.post');
  const { track } = useAnalytics();
  const { user } = useAuth();
  const canModerate = useCommunityModerator();
  const [menu, setMenu] = useState<{ post: CommunityPost; visible: boolean } | null>(null);
  const [reported, setReported] = useState<CommunityPost | null>(null);
  const [edited, setEdited] = useState<CommunityPost | null>(null);

  const requireSignIn = useCallback(() => {
    pushOnce({ pathname: '/(auth)', params: { next: authNext } }, 'sign-in');
  }, [authNext]);
  const openMenu = useCallback((post: CommunityPost) => setMenu({ post, visible: true }), []);
  const { vote, isVoting } = useVoting(source, requireSignIn);
  const share = useShareCommunityPost(source);

  async function remove(post: CommunityPost) {
    try {
      await sendDeletion(() => api.community.removePost(post.id));
    } catch (error) {
      showToast(t('deleteError'), { tone: 'error' });
      return logCommunityFailure('post delete', error);
    }
    publishCommunityPostUpdate({ type: 'deleted', postId: post.id });
    track(COMMUNITY_EVENTS.postDeleted, { post_id: post.id, source });
    showToast(t('deletedToast'));
    onDeleted?.(post);
  }

  function askToDelete(post: CommunityPost) {
    showSystemAlert(t('deleteConfirmTitle'), t('deleteConfirmBody'), [
      { text: t('cancel'), style: 'cancel' },
      { text: t('delete'), style: 'destructive', onPress: () => void remove(post) },
    ]);
  }

  function showSaved({ id, title, body }: CommunityPost) {
    publishCommunityPostUpdate({ type: 'patch', postId: id, patch: { title, body } });
    showToast(t('editedToast'));
  }

  const sheets = (
    <>
      {menu && (
        <PostMenu
          visible={menu.visible}
          title={menu.post.title}
          isOwn={menu.post.user_id === user?.id}
          canModerate={canModerate}
          onClose={() => setMenu({ ...menu, visible: false })}
          onShare={() => void share(menu.post)}
          onEdit={() => setEdited(menu.post)}
          onDelete={() => askToDelete(menu.post)}
          onReport={() => (user ? setReported(menu.post) : requireSignIn())}
        />
      )}
      {reported && (
        <CommunityReportSheet
          key={`report-${reported.id}`}
          target={{ type: 'post', post: reported }}
          source={source}
          onDismiss={() => setReported(null)}
        />
      )}
      {edited && (
        <CommunityPostEditSheet
          key={`edit-${edited.id}`}
          post={edited}
          source={source}
          onSaved={showSaved}
          onDismiss={() => setEdited(null)}
        />
      )}
    </>
  );

  return { vote, isVoting, share, openMenu, requireSignIn, sheets };
}
