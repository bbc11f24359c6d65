/** Packages that ship modern code and so go through Babel like our own files. */
const TRANSFORMED = [
  '(jest-)?react-native',
  '@react-native(-community)?/',
  '@react-native/',
  '@react-native-',
  '@react-native-firebase/',
  '@noble/',
  'expo',
  '@expo(nent)?/',
  '@expo-google-fonts/',
  'react-navigation',
  '@react-navigation/',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@gorhom/',
  '@hugeicons/',
  'lucide-react-native',
  '@use-voltra/',
  'use-intl',
  'intl-messageformat',
  '@formatjs/',
  'posthog-react-native',
  '@posthog/',
  'sonner-native',
  'standard-navigation',
];

/**
 * Those among them without React Native's dialect, and without worklets for Babel to mark: some hooks of the animation
 * library make such.
 */
const PLAIN =
  '/node_modules/(?!react-native/|@react-native|@?expo|react-native-reanimated/lib/module/hook/).+\\.m?js$';

/** These need nothing at all. */
const READY = '/node_modules/(.+/lib/commonjs|expo-router/build)/.+\\.js$';

module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/packages', '<rootDir>/dev-backend', '<rootDir>/scripts'],
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['<rootDir>/jest.setup.js'],
  transform: {
    [`${PLAIN}|/react-native-reanimated/src/`]: '<rootDir>/scripts/jest-packages.js',
    '\\.mjs$': 'babel-jest',
  },
  transformIgnorePatterns: [`/node_modules/(?!(${TRANSFORMED.join('|')}))`, READY],
  // A test's first import can have a large library compiled, which takes long on a busy machine.
  testTimeout: 60_000,
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
};
