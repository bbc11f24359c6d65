// A module runs when something of it is first used. These have to run before that, for their effect.
import '@/components/design-system/useAppFonts';
import '@/hooks/useReducedMotion';
import '@/lib/platform/intl';

import * as Application from 'expo-application';
import * as SplashScreen from 'expo-splash-screen';

import { installSessionInterceptors } from '@/lib/analytics/sessionInterceptors';
import { listenForSessionLinks } from '@/lib/auth/listenForSessionLinks';
import { guarded } from '@/lib/guarded';
import { logger } from '@/lib/logger';
import { atNewStart } from '@/lib/newStart';
import { dropTapsOfEarlierStarts } from '@/lib/notifications/takenTaps';
import { setCrashTags, startCrashReporting } from '@/lib/platform/crashReporting';
import { platformName } from '@/lib/platform/device';
import { installRedirectClient } from '@/lib/platform/installRedirectClient';
import { noteKeyboardUse } from '@/lib/platform/keyboard-and-reader/goesByKeyboard';
import { listenForChoiceKeys } from '@/lib/platform/keyboard-and-reader/listenForChoiceKeys';
import { showNotificationsInForeground } from '@/lib/platform/notificationLaunch';
import { runningUpdate } from '@/lib/platform/updates';
import { publicProject } from '@/lib/supabase';
import { appendOTALog } from '@/lib/updates/updateLog';
import { loadAppConfig } from '@/stores/app-config-store';
import { initializeBackendEnvironment } from '@/stores/backend-environment-store';

/** What has to happen once, before anything is drawn. Each step fails for itself. */
export function startApp(): void {
  try {
    initializeBackendEnvironment();
  } catch (error) {
    logger.error('Backend env init failed:', error);
  }
  installRedirectClient();
  installSessionInterceptors();
  listenForChoiceKeys();
  noteKeyboardUse();
  listenForSessionLinks();
  guarded('Failed to configure notification handler:', showNotificationsInForeground);
  dropTapsOfEarlierStarts();

  const {
    updateId,
    channel,
    runtimeVersion,
    isEmbeddedLaunch,
    isEmergencyLaunch,
    createdAt,
    checkAutomatically,
  } = runningUpdate;
  appendOTALog('app_launch_top_level', {
    updateId: updateId ?? undefined,
    isEmbeddedLaunch,
    isEmergencyLaunch,
    channel: channel ?? undefined,
    runtimeVersion: runtimeVersion ?? undefined,
    createdAt: createdAt?.toISOString() ?? null,
    checkAutomatically,
  });

  startCrashReporting();
  setCrashTags({
    'app.version': Application.nativeApplicationVersion ?? 'unknown',
    'app.build': Application.nativeBuildVersion ?? 'unknown',
    'app.platform': platformName,
    'ota.runtimeVersion': runtimeVersion ?? 'unknown',
    'ota.updateId': updateId ?? 'embedded',
    'ota.channel': channel ?? 'none',
    'ota.isEmbedded': String(isEmbeddedLaunch),
  });

  // The first screen waits for the answer, which depends on no market.
  const loadSettings = () => void loadAppConfig(publicProject, true);
  loadSettings();
  atNewStart(loadSettings);

  // The skeleton takes over from the splash screen, so that nothing blank comes between them.
  SplashScreen.preventAutoHideAsync().catch(() => {});
}
