/** Packages that ship modern code and so go through Babel like our own files. */
const TRANSFORMED = [
  '(jest-)?react-native',
  '@react-native(-community)?/',
  '@react-native/',
  '@react-native-',
  '@react-native-firebase/',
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
  'use-intl',
  'intl-messageformat',
  '@formatjs/',
  'posthog-react-native',
  '@posthog/',
  'sonner-native',
  'standard-navigation',
];

module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/packages', '<rootDir>/dev-backend'],
  setupFiles: ['<rootDir>/jest.setup.js'],
  transformIgnorePatterns: [`/node_modules/(?!(${TRANSFORMED.join('|')}))`],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
};
