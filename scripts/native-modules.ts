/** What a native module brings into the phone projects. */
interface NativeModule {
  /** Its config plugin is in use: always, or only once its vendor's settings are filled. */
  plugin?: 'always' | 'with an account';
  /** Android permissions, those of the system without "android.permission.". */
  permissions?: string[];
  /** Keys of the iOS permission texts. */
  texts?: string[];
}

const AD_ID = 'com.google.android.gms.permission.AD_ID';

/** One line for each package with a plugin, a permission or a text. The projects may hold no others. */
export const NATIVE_MODULES: Record<string, NativeModule> = {
  './modules/app-icon/plugin': { plugin: 'always' },
  './modules/shared-files/plugin': { plugin: 'always' },
  '@react-native-community/netinfo': { permissions: ['ACCESS_NETWORK_STATE', 'ACCESS_WIFI_STATE'] },
  '@react-native-firebase/analytics': { permissions: ['WAKE_LOCK'] },
  '@react-native-firebase/app': { plugin: 'with an account' },
  '@sentry/react-native/expo': { plugin: 'with an account' },
  '@use-voltra/android-client': { plugin: 'always' },
  '@use-voltra/ios-client': { plugin: 'always' },
  'expo-apple-authentication': { plugin: 'always' },
  'expo-background-task': { plugin: 'always' },
  'expo-build-properties': { plugin: 'always' },
  'expo-font': { plugin: 'always' },
  'expo-haptics': { permissions: ['VIBRATE'] },
  'expo-image-picker': {
    plugin: 'always',
    // Those for storage end with Android 12, up to which the picker insists on them.
    permissions: ['CAMERA', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'],
    texts: ['NSCameraUsageDescription', 'NSPhotoLibraryUsageDescription'],
  },
  'expo-localization': { plugin: 'always' },
  'expo-notifications': { plugin: 'always', permissions: ['POST_NOTIFICATIONS', 'RECEIVE_BOOT_COMPLETED'] },
  'expo-quick-actions': { plugin: 'always' },
  'expo-router': { plugin: 'always' },
  'expo-secure-store': { plugin: 'always' },
  'expo-splash-screen': { plugin: 'always' },
  'expo-tracking-transparency': {
    plugin: 'always',
    permissions: [AD_ID],
    texts: ['NSUserTrackingUsageDescription'],
  },
  'expo-web-browser': { plugin: 'always' },
  'react-native': { permissions: ['INTERNET'] },
  'react-native-appsflyer': { plugin: 'always', permissions: [AD_ID] },
  'react-native-crisp-chat-sdk': { texts: ['NSPhotoLibraryAddUsageDescription'] },
  'react-native-fbsdk-next': { plugin: 'with an account' },
  'react-native-tiktok-business-sdk': { permissions: [AD_ID] },
};

/** Every vendor's settings, filled as in a build for the stores. */
export const VENDOR_SETTINGS: Record<string, string> = {
  GOOGLE_SERVICES_FILE: './google-services.json',
  GOOGLE_SERVICES_IOS_FILE: './scripts/fixtures/firebase-ios.plist',
  NEXT_PUBLIC_ATTRIBUTION_LINK_HOST: 'open.links.test',
  NEXT_PUBLIC_ATTRIBUTION_SERVICE_LINK_HOST: 'shop.attribution.test',
  NEXT_PUBLIC_FIREBASE_APP_ID: '1:1:android:1',
  NEXT_PUBLIC_META_APP_ID: '1234567890',
  NEXT_PUBLIC_META_CLIENT_TOKEN: 'client-token',
  NEXT_PUBLIC_SECOND_ATTRIBUTION_LINK_HOST: 'go.links.test',
  NEXT_PUBLIC_SENTRY_DSN: 'https://key@crashes.test/1',
  NEXT_PUBLIC_SMS_LINK_HOST: 'short.messages.test',
  NEXT_PUBLIC_TIKTOK_APP_ID: '1234567890',
  NEXT_PUBLIC_TIKTOK_CLIENT_KEY: 'client-key',
  NEXT_PUBLIC_WEB_HOST: 'shop.test',
  SENTRY_AUTH_TOKEN: 'upload-secret',
};
