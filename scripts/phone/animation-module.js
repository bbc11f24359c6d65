import { createJSReanimatedModule } from 'react-native-reanimated/src/ReanimatedModule/js-reanimated';

/** What only the native side can do is left undone. */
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
