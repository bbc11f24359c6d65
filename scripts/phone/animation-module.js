import { createJSReanimatedModule } from 'react-native-reanimated/src/ReanimatedModule/js-reanimated';

/** Calls that only the native side can carry out do nothing. */
export const ReanimatedModule = new Proxy(createJSReanimatedModule(), {
  get: (own, name) =>
    typeof own[name] === 'function'
      ? (...args) => {
          try {
            return own[name](...args);
          } catch {
            return [];
          }
        }
      : own[name],
});
