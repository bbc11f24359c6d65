import * as Sentry from '@sentry/react-native';
import { isRunningInExpoGo } from 'expo';
import type { ComponentType } from 'react';
import { TurboModuleRegistry, type TurboModule } from 'react-native';

import { SENTRY_DSN, SENTRY_SEND_DEFAULT_PII } from '@korvanta/constants';
import { setCrashReporter } from '@korvanta/utils/crashReporter';

import { redactBreadcrumb } from './crashRedaction';
import { listingReporter } from './crashReportList';

interface RuntimeFlags extends TurboModule {
  enableSchedulerDelegateInvalidation?: () => boolean;
}

/** Tells crashes of the runtime with this switch on from those without it. */
function readSchedulerDelegateInvalidation(): boolean {
  const flags = TurboModuleRegistry.get<RuntimeFlags>('NativeReactNativeFeatureFlagsCxx');
  return flags?.enableSchedulerDelegateInvalidation?.() === true;
}

let navigation: ReturnType<typeof Sentry.reactNavigationIntegration> | null = null;

/**
 * Starts crash reporting, once, before anything is drawn. Without an account key nothing is sent and the
 * reports are kept in `recordedReports`.
 */
export function startCrashReporting(): void {
  if (!SENTRY_DSN) return setCrashReporter(listingReporter);
  const inDevelopmentShell = isRunningInExpoGo();
  navigation = Sentry.reactNavigationIntegration({ enableTimeToInitialDisplay: !inDevelopmentShell });
  Sentry.init({
    dsn: SENTRY_DSN,
    sendDefaultPii: SENTRY_SEND_DEFAULT_PII,
    enableLogs: true,
    integrations: [navigation],
    enableNativeFramesTracking: !inDevelopmentShell,
    tracesSampleRate: 0.1,
    replaysSessionSampleRate: 0,
    replaysOnErrorSampleRate: 0,
    enableAppHangTracking: true,
    appHangTimeoutInterval: 2,
    attachScreenshot: false,
    attachViewHierarchy: false,
    enableCaptureFailedRequests: false,
    spotlight: false,
    beforeBreadcrumb: redactBreadcrumb,
  });
  Sentry.setTag('rn.schedulerDelegateInvalidation', String(readSchedulerDelegateInvalidation()));
  setCrashReporter({
    reportException: Sentry.captureException,
    reportMessage: Sentry.captureMessage,
    addBreadcrumb: Sentry.addBreadcrumb,
    setUser: Sentry.setUser,
  });
}

/** Facts about this installation that every report carries. */
export function setCrashTags(tags: Record<string, string>): void {
  if (SENTRY_DSN) Sentry.setTags(tags);
}

/** Lets reports tell which screen was open. Takes the ref of the navigation container. */
export function registerNavigationContainer(container: unknown): void {
  navigation?.registerNavigationContainer(container);
}

/** Wraps the root of the app, so that failures while drawing are reported too. */
export const withCrashReporting = <Props extends Record<string, unknown>>(
  Root: ComponentType<Props>,
): ComponentType<Props> => (SENTRY_DSN ? Sentry.wrap(Root) : Root);
