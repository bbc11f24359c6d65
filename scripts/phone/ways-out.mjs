/** Where the app has led the shopper, in their order: addresses for the system or its browser, or out of the app. */
export const leftFor = [];
export const leave = (address) => void leftFor.push(address);
export const LAUNCHER = 'the launcher';
export const SUPPORT_CHAT = 'the support chat';
