import type { AppleCredential } from './appleSignIn';

export const isAppleSignInAvailable = async (): Promise<boolean> => false;

export const requestAppleCredential = async (_hashedNonce: string): Promise<AppleCredential | null> => null;
