// Answers of the phone that every test may meet; anything more belongs into the test itself.

// Babel writes this into our own files; packages ask for it as they run.
process.env.EXPO_OS = 'android';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const values = new Map();
  return {
    getItemAsync: async (key) => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async (key) => void values.delete(key),
  };
});

jest.mock('react-native-mmkv', () => {
  const { MemoryKeyValueStore } = require('./src/lib/platform/MemoryKeyValueStore');
  return { createMMKV: () => new MemoryKeyValueStore() };
});

jest.mock('react-native-crisp-chat-sdk', () => new Proxy({}, { get: () => () => {} }));

jest.mock('expo-router/_ctx', () => {
  const { default: requireContext } = require('expo-router/build/testing-library/require-context-ponyfill');
  return { ctx: requireContext('src/routes') };
});
