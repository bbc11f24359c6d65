/** Whether the shopper moves by Tab just now; phones never say so. */
export const goesByKeyboard = (): boolean => false;

export function noteKeyboardUse(): void {}
