import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { storeAvatar, uploadAvatar } from '@/lib/account/avatarChanges';
import { readVerifiedUser } from '@/lib/auth/verifiedUser';
import { trackBadgeMetric } from '@/lib/badges/badgeMetrics';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import {
  pickSquarePhoto,
  requestPhotoPermission,
  type PhotoSource,
  type PickedPhoto,
} from '@/lib/platform/photoPicker';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { saveOwn } from '@/stores/user-profile-store/saveOwn';
import type { AvatarPreset } from '@korvanta/avatars/presets';

import { useAnalytics } from './useAnalytics';
import { useOneAtATime } from './useOneAtATime';
import { useUserProfile } from './useUserProfile';

export type AvatarController = ReturnType<typeof useAvatarUpload>;

/** Changes the shopper's picture for one screen. Each operation tells the shopper itself how it went. */
export function useAvatarUpload() {
  const t = useTranslations('components.account.avatarForm');
  const { track } = useAnalytics();
  const { profile, showSaved } = useUserProfile();
  const { isBusy, run } = useOneAtATime();
  const [isPickerVisible, setIsPickerVisible] = useState(false);
  const [picked, setPicked] = useState<{ photo: PickedPhoto; source: PhotoSource }>();

  async function changeOwn(change: (userId: string) => Promise<string>, whenSaved: () => void) {
    const { id } = await readVerifiedUser(t('errors.userNotFound'));
    await saveOwn(
      id,
      'avatar_url',
      () => change(id),
      (changes) => {
        showSaved(changes);
        whenSaved();
      },
    );
  }
  const alertSuccess = () => showSystemAlert(t('alerts.successTitle'), t('success'));
  function alertFailure(complaint: string, failure: unknown, text = t('error')) {
    logger.error({ context: LOG_CONTEXTS.UI }, complaint, failure);
    showSystemAlert(t('alerts.errorTitle'), text);
  }

  async function pick(source: PhotoSource) {
    if (!(await requestPhotoPermission(source))) {
      showSystemAlert(t('alerts.errorTitle'), t(`errors.${source}Permission`));
      return;
    }
    const photo = await pickSquarePhoto(source);
    if (photo) setPicked({ photo, source });
  }

  async function confirmUpload() {
    if (!picked) return;
    const { photo, source } = picked;
    await run(
      async () => {
        await changeOwn(
          (userId) => uploadAvatar(userId, photo),
          () => {
            void trackBadgeMetric('pfp_update');
            void track('avatar_upload_success', { source });
            alertSuccess();
          },
        );
        setPicked(undefined);
      },
      (failure) => {
        void track('avatar_upload_failed', { source });
        alertFailure('Error uploading avatar:', failure);
      },
    );
  }

  const selectDefaultAvatar = (preset: AvatarPreset) =>
    run(
      async () => {
        await changeOwn(
          (userId) => storeAvatar(userId, preset.url),
          () => {
            void trackBadgeMetric('pfp_update');
            void track('avatar_preset_selected', { preset: preset.id });
            alertSuccess();
          },
        );
      },
      (failure) => {
        void track('avatar_preset_failed', { preset: preset.id });
        alertFailure('Error selecting default avatar:', failure);
      },
    );

  const removeAvatar = () =>
    run(
      async () => {
        await changeOwn(
          (userId) => storeAvatar(userId, ''),
          () => void track('avatar_remove_success'),
        );
      },
      (failure) => alertFailure('Error removing avatar:', failure, t('removeError')),
    );

  return {
    avatarUrl: profile?.avatar_url ?? null,
    isUploading: isBusy,
    isPickerVisible,
    previewUri: picked?.photo.uri ?? null,
    showAvatarOptions: () => setIsPickerVisible(!isBusy),
    hideAvatarOptions: () => setIsPickerVisible(false),
    pickImage: (source: PhotoSource) =>
      pick(source).catch((failure) => alertFailure('Error picking avatar image:', failure)),
    cancelPreview: () => setPicked(undefined),
    confirmUpload,
    selectDefaultAvatar,
    removeAvatar,
  };
}
