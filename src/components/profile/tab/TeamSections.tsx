import type { Href } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslations } from 'use-intl';

import { SettingRow } from '@/components/admin/SettingRow';
import { lazySheet } from '@/components/design-system/sheet/lazySheet';
import { useTutorial } from '@/components/onboarding/TutorialProvider';
import { useAnalytics } from '@/hooks/useAnalytics';
import { useOneAtATime } from '@/hooks/useOneAtATime';
import { LOG_CONTEXTS, logger } from '@/lib/logger';
import { showSystemAlert } from '@/lib/platform/showSystemAlert';
import { useStreamerModeStore } from '@/stores/streamer-mode-store';
import type { UserProfile } from '@/stores/user-profile-store';

import type { RowIconName } from '../settings/rowIcons';
import { SettingsListItem } from '../SettingsListItem';
import { SettingsSection } from '../SettingsSection';
import { setInfluencerMode } from './setInfluencerMode';
import { useOpenPage } from './useOpenPage';

/* For the team, in English only. These rows only lead to the pages; the backend checks the rights. */

type Door = readonly [label: string, icon: RowIconName, page: Href & string, event?: string];

const SETUP_DOORS: readonly Door[] = [
  ['API Settings', 'server-outline', '/(profile)/admin/api-settings', 'admin_clicked_api_settings'],
  ['OTA Update Info', 'cloud-download-outline', '/(profile)/admin/ota-info'],
];

// prettier-ignore
const TOOL_DOORS: readonly Door[] = [
  ['Analytics & Feature Flags', 'flag-outline', '/(profile)/admin/feature-flags', 'admin_clicked_feature_flags'],
  ['Memory', 'pulse-outline', '/(profile)/admin/memory', 'admin_clicked_memory'],
  ['UI Debug', 'color-palette-outline', '/(profile)/admin/ui-debug', 'admin_clicked_ui_debug'],
  ['Deeplink Test', 'enter-outline', '/(profile)/admin/deeplink-test', 'admin_clicked_deeplink_test'],
  ['Network Logger', 'git-network-outline', '/(profile)/admin/network-logger', 'admin_clicked_network_logger'],
  ['Attribution Tools', 'link-outline', '/(profile)/admin/attribution', 'admin_clicked_attribution_tools'],
  ['Storage Explorer', 'file-tray-full-outline', '/(profile)/admin/storage-explorer', 'admin_clicked_storage_explorer'],
  ['Fire Test Notification', 'notifications-outline', '/(profile)/admin/fire-notification', 'admin_clicked_fire_notification'],
  ['Spin Wheel Test', 'sync-circle-outline', '/(profile)/admin/spin-wheel-test', 'admin_clicked_spin_wheel_test'],
];

const DEVELOPER_DOORS: readonly Door[] = [
  ['Push Token', 'notifications-outline', '/(dev)/push-token'],
  ['Storage', 'folder-outline', '/(dev)/storage'],
  ['Design System', 'shapes-outline', '/(dev)/design-system', 'admin_clicked_design_system'],
  ['Widget Lab', 'grid-outline', '/(dev)/widget-lab'],
];

function Doors({ doors }: { doors: readonly Door[] }) {
  const openPage = useOpenPage();
  return doors.map(([label, icon, page, event]) => (
    <SettingsListItem key={page} icon={icon} label={label} onPress={() => openPage(page, event)} />
  ));
}

export function DevToolsSection() {
  return (
    <SettingsSection title="Dev Tools">
      <Doors doors={DEVELOPER_DOORS} />
    </SettingsSection>
  );
}

export function AdminSettingsSection({ profile }: { profile: UserProfile }) {
  const t = useTranslations('components.profile.admin');
  const { track } = useAnalytics();
  const { openTutorial } = useTutorial();
  const streamer = useStreamerModeStore();
  const influencer = useOneAtATime();

  function testTutorial() {
    void track('admin_clicked_onboarding_test');
    openTutorial();
  }

  function switchStreamer(enabled: boolean) {
    void track('admin_toggled_streamer_mode', { enabled });
    streamer.setStreamerMode(enabled);
  }

  const switchInfluencer = (enabled: boolean) =>
    influencer.run(
      async () => {
        await setInfluencerMode(profile, enabled);
        void track('admin_toggled_influencer_mode', { enabled });
      },
      (failure) => {
        logger.error({ context: LOG_CONTEXTS.UI }, 'Error updating influencer mode:', failure);
        showSystemAlert('Error', 'Failed to update influencer mode. Please try again.');
      },
    );

  return (
    <SettingsSection title={t('sectionTitle')}>
      <Doors doors={SETUP_DOORS} />
      <SettingsListItem icon="school-outline" label="Onboarding Test" onPress={testTutorial} />
      <Doors doors={TOOL_DOORS} />
      <SurveyTestRow />
      <View style={styles.switches}>
        <SettingRow
          label="Streamer Mode"
          sublabel="Hide admin-only deal data (sponsored badges, debug indexes) for screenshots, videos, and screen-shares."
          value={streamer.streamerMode}
          onValueChange={switchStreamer}
        />
        <SettingRow
          label="Influencer Mode"
          sublabel="Show the influencer header and profile badge. Persists to your users.is_influencer flag."
          value={profile.is_influencer}
          disabled={influencer.isBusy}
          onValueChange={switchInfluencer}
        />
      </View>
    </SettingsSection>
  );
}

const PowerUserSurveyModal = lazySheet(async () => ({
  Sheet: (await import('@/components/reviews/PowerUserSurveyModal')).PowerUserSurveyModal,
}));

function SurveyTestRow() {
  const { track } = useAnalytics();
  const [isOpen, setIsOpen] = useState(false);

  function open() {
    void track('admin_clicked_power_user_survey_test');
    setIsOpen(true);
  }

  return (
    <>
      <SettingsListItem icon="chatbox-ellipses-outline" label="Power-User Survey Test" onPress={open} />
      <PowerUserSurveyModal
        testMode
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onSubmitted={() =>
          showSystemAlert('Survey Test', 'Test submission — nothing was saved and no bonus spin was granted.')
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ switches: { paddingHorizontal: 20 } });
