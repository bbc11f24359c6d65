import type { ExpoConfig } from 'expo/config';

import publicEnvKeys from './packages/constants/public-env-keys.json';

/**
 * The keys that reach the running app. Only these are copied, never the whole environment: whatever else
 * the build machine keeps in its environment stays there.
 */
const env = Object.fromEntries(
  publicEnvKeys.flatMap((key) => (process.env[key] ? [[key, process.env[key]]] : [])),
);

/** Describes the Firebase project that the Android app reports to; without it the app is built without one. */
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;

const config: ExpoConfig = {
  name: 'Korvanta',
  slug: 'korvanta',
  scheme: 'korvanta',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/images/icon.png',
  ios: { bundleIdentifier: 'com.korvanta.app', supportsTablet: true, usesAppleSignIn: true },
  android: {
    package: 'com.korvanta.app',
    googleServicesFile,
    adaptiveIcon: { foregroundImage: './assets/images/adaptive-icon.png', backgroundColor: '#ff6523' },
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/images/favicon.png' },
  plugins: [
    ['expo-router', { root: './src/routes', asyncRoutes: { web: true, default: 'development' } }],
    'expo-font',
    'expo-localization',
    'expo-secure-store',
    'expo-web-browser',
    'expo-apple-authentication',
    ...(googleServicesFile ? ['@react-native-firebase/app'] : []),
    ['expo-splash-screen', { image: './assets/images/splash-icon.png', backgroundColor: '#ffffff' }],
  ],
  experiments: { typedRoutes: true, reactCompiler: true },
  extra: { env },
};

export default config;
