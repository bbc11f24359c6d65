import { useCallback, useState } from 'react';
import { useTranslations } from 'use-intl';

import { ActionMenuSheet } from '@/components/design-system/action-menu-sheet';
import { Copy, Edit, Flag, MessageCircle, Trash2 } from '@/components/design-system/icons';
import { showToast } from '@/components/design-system/toast';
import { useAuth } from '@/hooks/useAuth';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { copyToClipboard } from '@/lib/platform/clipboard';
import type { CommunityComment } from '@korvanta/api';
import { COMMUNITY_SOURCES } from '@korvanta/community-analytics';

import { CommunityReportSheet } from '../CommunityReportSheet';
import { askToSignIn } from '../page/pageRoute';
import { menuEntries } from '../sheets/menuEntries';
import { useCommunityModerator } from '../useCommunityModerator';

type Actions = Record<'onReply' | 'onEdit' | 'onDelete', (comment: CommunityComment) => void>;

const entry = menuEntries('community-comment-menu');

/** A comment's menu and the report that it leads to. The caller draws `sheets`. */
export function useCommentMenu(postId: string, { onReply, onEdit, onDelete }: Actions) {
  const t = useTranslations('components.pages.community');
  const tComments = useTranslations('components.deals.comments');
  const { user } = useAuth();
  const canModerate = useCommunityModerator();
  const [menu, setMenu] = useState<{ comment: CommunityComment; visible: boolean } | null>(null);
  const [reportedId, setReportedId] = useState<string | null>(null);
  const onOpenMenu = useCallback((comment: CommunityComment) => setMenu({ comment, visible: true }), []);

  function actionsFor(comment: CommunityComment) {
    const isOwn = comment.user_id === user?.id;
    const remove = () => onDelete(comment);
    const report = () => (user ? setReportedId(comment.id) : askToSignIn());
    const copy = () =>
      copyToClipboard(comment.comment_text).then(
        () => showToast(t('comments.copied')),
        (error) => logCommunityFailure('comment copy', error, 'UI'),
      );
    return [
      !comment.parent_id && entry('reply', tComments('reply'), MessageCircle, () => onReply(comment)),
      entry('copy', t('comments.copyText'), Copy, copy),
      isOwn && entry('edit', tComments('edit'), Edit, () => onEdit(comment)),
      isOwn && entry('delete', tComments('delete'), Trash2, remove, true),
      !isOwn && entry('report', t('comments.report'), Flag, report, true),
      !isOwn && canModerate && entry('moderator-delete', t('post.moderatorDelete'), Trash2, remove, true),
    ].filter((action) => action !== false);
  }

  const sheets = (
    <>
      {menu && (
        <ActionMenuSheet
          testID="community-comment-menu-sheet"
          visible={menu.visible}
          actions={actionsFor(menu.comment)}
          cancelLabel={tComments('cancel')}
          onClose={() => setMenu({ ...menu, visible: false })}
        />
      )}
      {reportedId && (
        <CommunityReportSheet
          key={reportedId}
          target={{ type: 'comment', commentId: reportedId, postId }}
          source={COMMUNITY_SOURCES.post}
          onDismiss={() => setReportedId(null)}
        />
      )}
    </>
  );
  return { onOpenMenu, sheets };
}
