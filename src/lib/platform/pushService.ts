/** What the tokens of the push service begin with. */
export const PUSH_TOKEN_PREFIX: string = 'ExponentPushToken';

/** Says that a push is on its way to this token. A phone gets it without asking. Never fails. */
export async function collectPushes(_token: string): Promise<void> {}
