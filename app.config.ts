import type { ExpoConfig } from 'expo/config';

import publicEnvKeys from './packages/constants/public-env-keys.json';

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

/** A setting of the build, see `.env.example`. An empty text counts as unset, as it does in the app. */
const setting = (key: string) => process.env[key] || undefined;
const pluginIf = (condition: unknown, plugin: Plugin) => (condition ? [plugin] : []);

/**
 * The keys that reach the running app. Only these are copied, never the whole environment: whatever else
 * the build machine keeps in its environment stays there.
 */
const env = Object.fromEntries(publicEnvKeys.flatMap((key) => (setting(key) ? [[key, setting(key)]] : [])));

const NAME = 'Korvanta';
const VERSION = '1.0.0';
const BRAND_COLOR = '#ff6523';
const LANGUAGES = ['en', 'es', 'de'] as const;
type Language = (typeof LANGUAGES)[number];

/** Why the app asks, as iOS shows it in its prompts. An app that asks without a text is ended. */
const PERMISSION_TEXTS: Record<string, Record<Language, string>> = {
  NSCameraUsageDescription: {
    en: 'This lets you take a photo for your profile.',
    es: 'Así puedes hacer una foto para tu perfil.',
    de: 'So kannst du ein Foto für dein Profil aufnehmen.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'This lets you choose a photo for your profile.',
    es: 'Así puedes elegir una foto para tu perfil.',
    de: 'So kannst du ein Foto für dein Profil auswählen.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'This lets you save pictures from the support chat.',
    es: 'Así puedes guardar imágenes del chat de ayuda.',
    de: 'So kannst du Bilder aus dem Support-Chat sichern.',
  },
  NSUserTrackingUsageDescription: {
    en: 'This lets us show you more relevant deals and see which ads brought you to Korvanta.',
    es: 'Así podemos mostrarte ofertas más relevantes y saber qué anuncios te trajeron a Korvanta.',
    de: 'So können wir dir passendere Deals zeigen und sehen, welche Anzeigen dich zu Korvanta geführt haben.',
  },
};
const permissionTextsIn = (language: Language) =>
  Object.fromEntries(Object.entries(PERMISSION_TEXTS).map(([key, texts]) => [key, texts[language]]));

const webHost = setting('NEXT_PUBLIC_WEB_HOST') ?? 'korvanta.example';
/** The markets with a web host of their own, as in `packages/marketplace`, which cannot be loaded here. */
const MARKET_CODES = ['ca', 'uk', 'de', 'fr', 'it', 'es', 'au', 'jp', 'sa', 'sg'];
/**
 * Links on these hosts open the app, also when it opens them itself: those of `claimedHosts.ts`. The services lie on
 * other hosts below the web host, and belong to the browser.
 */
const linkHosts = [
  ...new Set([
    webHost,
    `www.${webHost}`,
    `beta.${webHost}`,
    ...MARKET_CODES.flatMap((code) => [`${code}.${webHost}`, `${code}.beta.${webHost}`]),
    setting('NEXT_PUBLIC_ATTRIBUTION_SERVICE_LINK_HOST') ?? 'korvanta.onelink.example',
    setting('NEXT_PUBLIC_ATTRIBUTION_LINK_HOST') ?? `link.${webHost}`,
    setting('NEXT_PUBLIC_SECOND_ATTRIBUTION_LINK_HOST') ?? `go.${webHost}`,
    setting('NEXT_PUBLIC_SMS_LINK_HOST') ?? `sms.${webHost}`,
  ]),
];

const iosFirebaseFile = setting('GOOGLE_SERVICES_IOS_FILE');
const metaAppId = setting('NEXT_PUBLIC_META_APP_ID');
const easProjectId = setting('EAS_PROJECT_ID');
const allowsPlainHttp = setting('ALLOW_PLAIN_HTTP') === 'true';

/** What the app tells the analytics and advertising services of a shopper, by Apple's names. */
const COLLECTED_DATA = [
  'EmailAddress',
  'Name',
  'PhoneNumber',
  'UserID',
  'DeviceID',
  'ProductInteraction',
  'PurchaseHistory',
  'SearchHistory',
];

/** What iOS and Apple's store are told of that. The libraries bring their own for what they do by themselves. */
const privacyManifests: NonNullable<ExpoConfig['ios']>['privacyManifests'] = {
  NSPrivacyTracking: true,
  // Whoever tracks has to name a host, which iOS closes to an app without permission. This is Meta's for tracking.
  NSPrivacyTrackingDomains: ['ep1.facebook.com'],
  NSPrivacyCollectedDataTypes: COLLECTED_DATA.map((type) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: true,
    NSPrivacyCollectedDataTypePurposes: ['Analytics', 'DeveloperAdvertising'].map(
      (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
};

/** A widget, by the name that `src/lib/widgets/layout.ts` updates it under. */
const describeWidget = (id: string) => ({
  id,
  displayName: { en: 'Top Picks', es: 'Selección top', de: 'Top-Tipps' },
  description: {
    en: 'Top deals from Korvanta.',
    es: 'Las mejores ofertas de Korvanta.',
    de: 'Die Top-Deals von Korvanta.',
  },
});

/** Of a fixed size, in cells of the home screen. */
const describeAndroidWidget = (id: string, targetCellWidth: number) => ({
  ...describeWidget(id),
  targetCellWidth,
  targetCellHeight: 2,
  minCellWidth: targetCellWidth,
  minCellHeight: 2,
  resizeMode: 'none',
});

/** Updates over the air are off without a server, and with one only signed code runs. */
function describeUpdates(): ExpoConfig['updates'] {
  const url = setting('UPDATES_URL');
  if (!url) return { enabled: false };
  const codeSigningCertificate = setting('UPDATES_CERTIFICATE_FILE');
  if (!codeSigningCertificate) {
    throw new Error('UPDATES_URL is set without UPDATES_CERTIFICATE_FILE: the app would run unchecked code.');
  }
  return {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The service lets the app change only those headers that the build names.
    requestHeaders: { 'expo-channel-name': setting('UPDATES_CHANNEL') ?? 'production' },
  };
}

const config: ExpoConfig = {
  name: NAME,
  slug: 'korvanta',
  scheme: 'korvanta',
  version: VERSION,
  // Versions that differ in their third number alone share their native code, and so their updates.
  runtimeVersion: VERSION.split('.').slice(0, 2).join('.'),
  updates: describeUpdates(),
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  primaryColor: BRAND_COLOR,
  icon: './assets/images/icon.png',
  locales: Object.fromEntries(LANGUAGES.map((language) => [language, { ios: permissionTextsIn(language) }])),
  ios: {
    bundleIdentifier: 'com.korvanta.app',
    supportsTablet: true,
    usesAppleSignIn: true,
    googleServicesFile: iosFirebaseFile,
    privacyManifests,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      ...permissionTextsIn('en'),
      // iOS tells whether another app is installed only for the schemes named here.
      LSApplicationQueriesSchemes: ['walmart'],
      // iOS ignores the wider of the two where both are given.
      NSAppTransportSecurity: allowsPlainHttp
        ? { NSAllowsArbitraryLoads: true }
        : { NSAllowsLocalNetworking: true },
    },
  },
  android: {
    package: 'com.korvanta.app',
    googleServicesFile: setting('GOOGLE_SERVICES_FILE'),
    adaptiveIcon: {
      foregroundImage: './assets/images/adaptive-icon.png',
      monochromeImage: './assets/images/monochrome-icon.png',
      backgroundColor: BRAND_COLOR,
    },
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: [{ scheme: 'https', host }],
    })),
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/images/favicon.png' },
  plugins: [
    [
      'expo-router',
      { root: './src/routes', sitemap: false, asyncRoutes: { web: true, default: 'development' } },
    ],
    'expo-font',
    './modules/app-icon/plugin',
    './modules/shared-files/plugin',
    ['expo-image-picker', { microphonePermission: false }],
    'expo-web-browser',
    [
      'expo-quick-actions',
      {
        androidIcons: {
          alert_triangle: {
            foregroundImage: './assets/images/alert-triangle.png',
            backgroundColor: '#FFFFFF',
          },
        },
      },
    ],
    'expo-apple-authentication',
    ['expo-localization', { supportedLocales: [...LANGUAGES] }],
    // An Android app has one set of backup rules, and the attribution library insists on its own.
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    ['react-native-appsflyer', { preferAppsFlyerBackupRules: true }],
    [
      'expo-splash-screen',
      // As wide as the circle that Android cuts out of a splash picture.
      { image: './assets/images/splash-icon.png', imageWidth: 192, backgroundColor: '#ffffff' },
    ],
    'expo-tracking-transparency',
    'expo-background-task',
    [
      '@use-voltra/android-client',
      { widgets: [describeAndroidWidget('top_picks', 4), describeAndroidWidget('top_pick_hero', 2)] },
    ],
    [
      '@use-voltra/ios-client',
      {
        targetName: 'KorvantaWidgets',
        // What the app writes and the widget reads lies in a folder that they share.
        groupIdentifier: 'group.com.korvanta.app',
        widgets: [{ ...describeWidget('top_picks'), supportedFamilies: ['systemSmall', 'systemMedium'] }],
      },
    ],
    [
      'expo-notifications',
      { icon: './assets/images/notification-icon.png', color: BRAND_COLOR, defaultChannel: 'deals' },
    ],
    [
      'expo-build-properties',
      {
        android: allowsPlainHttp ? { usesCleartextTraffic: true } : {},
        ios: iosFirebaseFile ? { useFrameworks: 'dynamic' } : {},
      },
    ],
    // The plugin insists on the iOS file. Android's file needs none: Expo itself builds it in.
    ...pluginIf(iosFirebaseFile, '@react-native-firebase/app'),
    ...pluginIf(metaAppId, [
      'react-native-fbsdk-next',
      {
        appID: metaAppId,
        clientToken: setting('NEXT_PUBLIC_META_CLIENT_TOKEN'),
        displayName: NAME,
        // The app starts the service itself, and tells it what the shopper allowed.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ]),
    // All that it adds is the upload of source maps, which fails a build that has no token.
    ...pluginIf(setting('SENTRY_AUTH_TOKEN'), [
      '@sentry/react-native/expo',
      {
        organization: setting('NEXT_PUBLIC_SENTRY_ORGANIZATION') ?? 'brimfen',
        project: setting('SENTRY_PROJECT') ?? 'korvanta',
      },
    ]),
  ],
  experiments: { typedRoutes: true, reactCompiler: true },
  extra: { env, ...(easProjectId && { eas: { projectId: easProjectId } }) },
};

export default config;
