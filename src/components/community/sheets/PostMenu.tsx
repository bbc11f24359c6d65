/*
 * Builds the action menu of a post from what the reader may do with it, and leaves the drawing to
 * the shared menu sheet.
 */
import { Platform } from 'react-native';
import { useTranslations } from 'use-intl';

import { ActionMenuSheet } from '@/components/design-system/action-menu-sheet';
import { Edit, Flag, getPlatformShareIcon, Trash2 } from '@/components/design-system/icons';
import { withoutDirectionOverrides } from '@/lib/community/linkifyText';

import { menuEntries } from './menuEntries';

const ShareIcon = getPlatformShareIcon(Platform.OS);

interface Props {
  visible: boolean;
  title: string;
  isOwn: boolean;
  canModerate: boolean;
  onClose: () => void;
  onShare: () => void;
  onEdit: () => void;
  onDelete: () => void;
  onReport: () => void;
}

/**
 * Bound once at module level, so the entries below share one prefix.
 */
const entry = menuEntries('community-post-menu');

export function PostMenu({
  visible,
  title,
  isOwn,
  canModerate,
  onClose,
  onShare,
  onEdit,
  onDelete,
  onReport,
}: Props) {
  const t = useTranslations('components.pages.community.post');
  // Authors get share, edit and delete; others get share and report, plus a moderator delete where
  // allowed. Testing `!isOwn` keeps a moderator's own post from showing two deletes. Both deletes
  // call the same `onDelete`, so the parent must tell the cases apart itself.
  const actions = [
    entry('share', t('share'), ShareIcon, onShare),
    ...(isOwn
      ? [entry('edit', t('edit'), Edit, onEdit), entry('delete', t('delete'), Trash2, onDelete, true)]
      : [entry('report', t('report'), Flag, onReport, true)]),
    ...(!isOwn && canModerate
      ? [entry('moderator-delete', t('moderatorDelete'), Trash2, onDelete, true)]
      : []),
  ];
  return (
    <ActionMenuSheet
      testID="community-post-menu-sheet"
      visible={visible}
      title={withoutDirectionOverrides(title)}
      actions={actions}
      cancelLabel={t('cancel')}
      onClose={onClose}
    />
  );
}
