import UserBlock01Glyph from '@hugeicons/core-free-icons/UserBlock01Icon';
import VolumeMute02Glyph from '@hugeicons/core-free-icons/VolumeMute02Icon';
import { useTranslations } from 'use-intl';

import {
  ACTION_MENU_DESTRUCTIVE_COLOR,
  ACTION_MENU_ICON_COLOR,
  ACTION_MENU_ICON_SIZE,
  ActionMenuSheet,
} from '@/components/design-system/action-menu-sheet';
import { Glyph } from '@/components/design-system/Glyph';
import { showToast } from '@/components/design-system/toast';
import { withoutDirectionOverrides } from '@/lib/community/linkifyText';
import { logCommunityFailure } from '@/lib/community/logCommunityFailure';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { api } from '@korvanta/api';

import type { Member } from './useMember';

interface Props {
  visible: boolean;
  memberId: string;
  name: string;
  relation: Member['viewer_relation'];
  onChanged: (relation: Member['viewer_relation']) => void;
  onClose: () => void;
}

const ICON = { size: ACTION_MENU_ICON_SIZE, strokeWidth: 1.8 };

/** Mutes or blocks a member, or takes that back. Nothing changes before the backend has agreed. */
export function RelationMenu({ visible, memberId, relation, onChanged, onClose, ...props }: Props) {
  const t = useTranslations('components.pages.community.userPage');
  const tCommon = useTranslations('common');
  const name = withoutDirectionOverrides(props.name);
  const isMuted = relation === 'mute';
  const isBlocked = relation === 'block';

  async function relate(kind: 'mute' | 'block' | 'none') {
    try {
      await api.community.setUserRelation(memberId, kind);
    } catch (error) {
      showToast(t('relationError'), { tone: 'error' });
      return logCommunityFailure('relation update', error);
    }
    onChanged(kind === 'none' ? null : kind);
    showToast(t(`relationToast.${kind}`, { name }));
  }

  function askToBlock() {
    showSystemAlert(t('blockConfirmTitle', { name }), t('blockConfirmBody'), [
      { text: tCommon('cancel'), style: 'cancel' },
      { text: t('block'), style: 'destructive', onPress: () => void relate('block') },
    ]);
  }

  const mute = {
    key: 'mute',
    label: t(isMuted ? 'unmute' : 'mute'),
    icon: <Glyph shapes={VolumeMute02Glyph} color={ACTION_MENU_ICON_COLOR} {...ICON} />,
    testID: 'community-profile-mute',
    onPress: () => void relate(isMuted ? 'none' : 'mute'),
  };
  const block = {
    key: 'block',
    label: t(isBlocked ? 'unblock' : 'block'),
    icon: <Glyph shapes={UserBlock01Glyph} color={ACTION_MENU_DESTRUCTIVE_COLOR} {...ICON} />,
    destructive: !isBlocked,
    testID: 'community-profile-block',
    onPress: isBlocked ? () => void relate('none') : askToBlock,
  };
  return (
    <ActionMenuSheet
      testID="community-profile-menu-sheet"
      visible={visible}
      // A member has one relation: muting who is blocked would let them in again.
      actions={isBlocked ? [block] : [mute, block]}
      cancelLabel={tCommon('cancel')}
      onClose={onClose}
    />
  );
}
