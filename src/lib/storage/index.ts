export * from './clearSessionStorage';
export * from './compareEntries';
export * from './jsonStorage';
export * from './migrateFromAsyncStorage';
export * from './migrateOnboardingKeys';
export { readJson } from './readJson';
export { storage, storage as default } from './storage';
export { appPreferencesMmkv, mmkv } from './stores';
