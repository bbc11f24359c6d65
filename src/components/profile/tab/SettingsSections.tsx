import { router } from 'expo-router';
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { ActionMenuSheet } from '@/components/design-system/action-menu-sheet';
import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { getSmsProfilePreferenceKey } from '@/components/sms/smsState';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useAuth } from '@/hooks/useAuth';
import { useShoppingPreferencesEnabled } from '@/hooks/useDealPreferences';
import { useMarketplaceCapabilities } from '@/hooks/useMarketplace';
import type { useUserPreferences } from '@/hooks/useUserPreferences';
import { hasPassword } from '@/lib/auth/hasPassword';
import { NATIVE_LANGUAGES, setPreferredLocale, usePreferredLocale } from '@/lib/locale';
import { openSupportChat } from '@/lib/support-chat/openSupportChat';
import type { UserProfile } from '@/stores/user-profile-store';

import { AppInfoModal } from '../AppInfoModal';
import { RegionSwitcher } from '../RegionSwitcher';
import { SettingsListItem } from '../SettingsListItem';
import { SettingsSection } from '../SettingsSection';
import { AdminSettingsSection, DevToolsSection } from './TeamSections';
import { useOpenPage } from './useOpenPage';

const SendFeedbackModal = lazySheet(async () => ({
  Sheet: (await import('@/components/support/SendFeedbackModal')).SendFeedbackModal,
}));

interface SettingsSectionsProps {
  profile: UserProfile;
  mails: ReturnType<typeof useUserPreferences>;
}

/** The cards of the profile tab, in their order. */
export function SettingsSections(props: SettingsSectionsProps) {
  const t = useTranslations('components.profile.accountActions');
  const { user } = useAuth();
  return (
    <>
      <Favorites />
      <Preferences {...props} />
      <SettingsSection title={t('title')}>
        <SettingsListItem
          icon="person-outline"
          label={t('editName.title')}
          onPress={() => router.push('/edit-name')}
        />
        {hasPassword(user?.identities) && (
          <SettingsListItem
            icon="lock-closed-outline"
            label={t('changePassword.title')}
            onPress={() => router.push('/change-password')}
          />
        )}
        <SettingsListItem
          icon="mail-outline"
          label={t('changeEmail.title')}
          onPress={() => router.push('/change-email')}
        />
      </SettingsSection>
      <Help />
      {__DEV__ && <DevToolsSection />}
      {props.profile.is_admin && <AdminSettingsSection profile={props.profile} />}
      <SettingsSection title={t('dangerZone.title')} variant="danger">
        <SettingsListItem
          icon="trash-outline"
          label={t('dangerZone.deleteAccount')}
          destructive
          showChevron={false}
          onPress={() => router.push('/(profile)/delete-account')}
        />
      </SettingsSection>
    </>
  );
}

function Favorites() {
  const t = useTranslations('components.pages');
  const openPage = useOpenPage();
  return (
    <SettingsSection title={t('favorites.title')}>
      <SettingsListItem
        icon="heart-outline"
        label={t('favorites.title')}
        onPress={() => openPage('/favorites', 'profile_clicked_favorites')}
      />

      <SettingsListItem
        icon="time-outline"
        label={t('history.title')}
        onPress={() => openPage('/history', 'profile_clicked_history')}
      />
    </SettingsSection>
  );
}

function Preferences({ profile, mails }: SettingsSectionsProps) {
  const t = useTranslations('components.profile');
  const tShopping = useTranslations('components.dealPreferences');
  const { track } = useAnalytics();
  const openPage = useOpenPage();
  const { features } = useMarketplaceCapabilities();
  const hasShoppingPreferences = useShoppingPreferencesEnabled();
  const smsKey = getSmsProfilePreferenceKey(profile.sms_subscription_status, profile.sms_phone_number);

  function switchMails(enabled: boolean) {
    void track('profile_toggled_email_notifications', { enabled });
    void mails.updateEmailNotifications(enabled);
  }

  return (
    <SettingsSection title={t('preferences.title')}>
      {hasShoppingPreferences && (
        <SettingsListItem
          icon="options-outline"
          label={tShopping('title')}
          onPress={() => openPage('/(profile)/shopping-preferences')}
        />
      )}
      <SettingsListItem
        icon="mail-outline"
        label={t('preferences.emailNotifications.label')}
        type="switch"
        switchValue={mails.emailNotifications}
        disabled={mails.isUpdatingEmail}
        onSwitchValueChange={switchMails}
      />
      <SettingsListItem
        icon="notifications-outline"
        label={t('preferences.notificationPreferences.label')}
        onPress={() => openPage('/notification-preferences', 'profile_clicked_notification_preferences')}
      />
      {features.sms && (
        <SettingsListItem
          icon="chatbubble-ellipses-outline"
          label={t('preferences.smsNotifications.label')}
          value={t(`preferences.smsNotifications.${smsKey}`)}
          onPress={() => openPage('/(profile)/sms-phone-number', 'profile_clicked_sms_notifications')}
        />
      )}
      <LanguageRow />
      <RegionSwitcher />
    </SettingsSection>
  );
}

function LanguageRow() {
  const t = useTranslations('components.profile.preferences.language');
  const { track } = useAnalytics();
  const locale = usePreferredLocale();
  const [isChoosing, setIsChoosing] = useState(false);
  const languages = NATIVE_LANGUAGES.map(({ code, name }) => ({
    key: code,
    label: t(name),
    onPress() {
      void track('profile_changed_language', { language: code });
      setPreferredLocale(code);
    },
  }));

  return (
    <>
      <SettingsListItem
        icon="language-outline"
        label={t('title')}
        value={languages.find(({ key }) => key === locale)?.label}
        onPress={() => setIsChoosing(true)}
      />
      <ActionMenuSheet
        visible={isChoosing}
        onClose={() => setIsChoosing(false)}
        title={t('title')}
        actions={languages}
        cancelLabel={t('cancel')}
      />
    </>
  );
}

function Help() {
  const t = useTranslations('components.profile');
  const { track } = useAnalytics();
  const [sheet, setSheet] = useState<'feedback' | 'info'>();
  const close = () => setSheet(undefined);

  function askForHelp() {
    void track('profile_clicked_help_support_authenticated');
    openSupportChat();
  }

  function showInfo() {
    void track('profile_clicked_app_info');
    setSheet('info');
  }

  return (
    <SettingsSection title={t('accountActions.helpSupport.title')}>
      <SettingsListItem
        icon="help-circle-outline"
        label={t('accountActions.helpSupport.title')}
        onPress={askForHelp}
      />

      <SettingsListItem
        icon="chatbubble-outline"
        label={t('feedback.title')}
        onPress={() => setSheet('feedback')}
      />
      <SendFeedbackModal visible={sheet === 'feedback'} onClose={close} />

      <SettingsListItem
        icon="information-circle-outline"
        label={t('accountActions.helpSupport.appInfo')}
        showChevron={false}
        onPress={showInfo}
      />
      <AppInfoModal visible={sheet === 'info'} onClose={close} />
    </SettingsSection>
  );
}
