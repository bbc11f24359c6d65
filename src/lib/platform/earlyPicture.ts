/** On a phone the app's code is there, and need not wait for a picture. */
export const loadEarlyPicture = (_address: Promise<string | undefined>): void => {};

export const afterEarlyPicture = async (): Promise<void> => {};
