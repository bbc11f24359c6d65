// A browser builds the page anew for a reload, and on the way back from a shop that took its window. The router then
// knows nothing but the address. A phone has no such pages.

/** Whether the page was built anew at the address where the app is now. */
export const isRebuiltHere = (): boolean => false;

/** Whether a page of the app lies before this one that only the browser still knows. */
export const hasForgottenPage = (): boolean => false;

export function goToForgottenPage(): void {}
