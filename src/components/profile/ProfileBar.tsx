import { useGlobalSearchParams, useSegments } from 'expo-router';
import { useState } from 'react';
import { useTranslations } from 'use-intl';

import { getDesignSystemEntry } from '@/components/design-system/catalog/designSystemCatalog';
import { TitleBar } from '@/components/design-system/TitleBar';
import { goBackOr } from '@/lib/navigation/moves';
import { ownEntry } from '@korvanta/utils/ownEntry';

const TITLE_KEYS = {
  'app-icon': 'profile.accountActions.appIcon.title',
  'change-password': 'profile.accountActions.changePassword.title',
  'delete-account': 'account.deleteAccountForm.title',
  'edit-name': 'profile.accountActions.editName.title',
  liked: 'profile.likedDeals.title',
  savings: 'savings.title',
  'savings-wrapped': 'savings.wrapped',
  'shopping-preferences': 'dealPreferences.title',
  'sms-phone-number': 'account.smsPhoneNumberForm.title',
} as const;

/** The team's pages speak English only. */
const ADMIN_TITLES = {
  'api-settings': 'API Settings',
  attribution: 'Attribution Tools',
  'feature-flags': 'Analytics & Feature Flags',
  'fire-notification': 'Fire Test Notification',
  'network-logger': 'Network Logger',
  'ota-info': 'OTA Update Info',
  'push-token': 'Push Token',
  'storage-explorer': 'Storage Explorer',
  'ui-debug': 'UI Debug',
};

function useRouteTitle(segments: readonly string[]): string {
  const t = useTranslations('components');
  const tKit = useTranslations('native.designSystem');
  const { component } = useGlobalSearchParams<{ component?: string }>();
  const screen = segments.at(-1) ?? '';
  if (segments.includes('design-system'))
    return tKit(getDesignSystemEntry(component ?? screen)?.nameKey ?? 'title');
  return ownEntry(ADMIN_TITLES, screen) ?? t(ownEntry(TITLE_KEYS, screen) ?? 'profile.settingsTitle');
}

/** The title of the page that is open, and the way back. */
export function ProfileBar() {
  const segments: string[] = useSegments();
  const routeTitle = useRouteTitle(segments);
  // The title stays while the page slides away or lies under a sheet.
  const [title, setTitle] = useState(routeTitle);
  if (segments[0] === '(profile)' && routeTitle !== title) setTitle(routeTitle);

  return <TitleBar title={title} onBack={() => goBackOr('/(tabs)/profile')} />;
}
