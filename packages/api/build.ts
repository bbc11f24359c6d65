declare const __DEV__: boolean | undefined;

export const isDevelopment = (): boolean => typeof __DEV__ !== 'undefined' && !!__DEV__;

/** True in the app, its browser build included, which behaves as the phone app does. */
export const isNative: boolean = true;
