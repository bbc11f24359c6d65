import Camera from 'lucide-react-native/icons/camera';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { FormSheet } from '@/components/account/FormSheet';
import { useAccountForm } from '@/components/account/useAccountForm';
import { FormField } from '@/components/auth/FormField';
import { AppPressable } from '@/components/design-system/AppPressable';
import { AppText } from '@/components/design-system/AppText';
import { greys } from '@/components/design-system/greys';
import { PrimaryAction } from '@/components/design-system/primary-action';
import type { RouteBottomSheetRef } from '@/components/design-system/sheet/RouteBottomSheet';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAvatarUpload } from '@/hooks/useAvatarUpload';
import { useUserProfile } from '@/hooks/useUserProfile';
import { shownFailure } from '@/lib/auth/failures';
import { readVerifiedUser } from '@/lib/auth/verifiedUser';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { supabase } from '@/lib/supabase';
import type { UserProfile } from '@/stores/user-profile-store';
import { saveOwn } from '@/stores/user-profile-store/saveOwn';

import { AvatarEditor } from './avatar/AvatarEditor';
import { OwnAvatar } from './avatar/OwnAvatar';

/** The shopper's name and picture, to be changed. */
export function EditNameSheet() {
  const t = useTranslations('components.account.nameForm');
  const tProfile = useTranslations('components.profile');
  const { track } = useAnalytics();
  const { profile, updateProfile, showSaved } = useUserProfile();
  const sheet = useRef<RouteBottomSheetRef>(null);
  const heldName = profile?.full_name ?? '';
  const form = useAccountForm({ name: heldName });
  const [followedName, setFollowedName] = useState(heldName);
  if (heldName !== followedName) {
    setFollowedName(heldName);
    form.enter('name', heldName);
  }
  const name = form.entries.name.trim();

  async function saveName() {
    const { id } = await readVerifiedUser(t('validation.userNotFound'));
    await saveOwn(id, 'full_name', () => storeName(id), showName);
  }

  async function storeName(id: string) {
    const { error } = await supabase.rpc('update_user_full_name', { user_id: id, new_full_name: name });
    // Only a refusal has a code, and words for the shopper. A lost connection or a gateway's page goes to the log alone.
    if (error) throw error.code ? new Error(error.message) : { ...error };
    return name;
  }

  async function showName(changes: Partial<UserProfile>) {
    // The name is saved even if its copy in the account's metadata is not.
    if (changes.full_name) await updateProfile(changes);
    showSaved(changes);
    void track('edit_name_success');
    showSystemAlert(t('alerts.successTitle'), t('success'));
    sheet.current?.dismiss();
  }

  function alertFailure(failure: unknown) {
    logger.error({ context: LOG_CONTEXTS.UI }, 'Error updating name:', failure);
    const error = shownFailure(failure, t('error'));
    form.setMessages({ name: error });
    void track('edit_name_failed', { error });
    showSystemAlert(t('alerts.errorTitle'), error);
  }

  function save() {
    form.setMessages(name ? {} : { name: t('validation.fullNameRequired') });
    if (name) void form.run(saveName, alertFailure);
  }

  return (
    <FormSheet ref={sheet} title={tProfile('actions.editProfile')} closeLabel={t('cancel')}>
      <EditablePicture profile={profile} />
      <AppText size="sm" style={styles.quiet}>
        {t('description')}
      </AppText>
      <FormField
        {...form.field('name')}
        label={t('fullName')}
        placeholder={t('placeholder')}
        autoCapitalize="words"
        autoComplete="name"
        enterKeyHint="done"
        onSubmitEditing={save}
      />
      <PrimaryAction
        size="medium"
        label={t('save')}
        loadingLabel={t('saving')}
        loading={form.isBusy}
        disabled={!name}
        onPress={save}
      />
    </FormSheet>
  );
}

function EditablePicture({ profile }: { profile: UserProfile | null }) {
  const t = useTranslations('components');
  const avatar = useAvatarUpload();
  const label = t('account.avatarForm.editAvatarLabel');
  return (
    <View style={styles.picture}>
      <AppPressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityState={{ busy: avatar.isUploading }}
        onPress={avatar.showAvatarOptions}
      >
        <OwnAvatar
          profile={profile}
          fallbackName={t('profile.profileHeader.newUserFallback')}
          size={96}
          isBusy={avatar.isUploading}
        />
        {!avatar.isUploading && (
          <View style={styles.camera}>
            <Camera size={15} color="#FFFFFF" />
          </View>
        )}
      </AppPressable>
      <AppText aria-hidden size="xs" style={styles.quiet}>
        {label}
      </AppText>
      <AvatarEditor avatar={avatar} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', gap: 8 },
  camera: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFFFFF',
    borderRadius: 16,
    backgroundColor: greys.ink,
  },
  quiet: { color: greys.muted },
});
