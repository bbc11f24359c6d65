import * as AppleAuthentication from 'expo-apple-authentication';

export interface AppleCredential {
  identityToken: string | null;
  /** Given, middle and family name; Apple tells them at the first sign-in only. */
  nameParts: (string | null | undefined)[];
}

/** Never on Android. */
export const isAppleSignInAvailable = (): Promise<boolean> =>
  AppleAuthentication.isAvailableAsync().catch(() => false);

/** Asks for name and address; null when the shopper closes Apple's sheet. */
export async function requestAppleCredential(hashedNonce: string): Promise<AppleCredential | null> {
  const { FULL_NAME, EMAIL } = AppleAuthentication.AppleAuthenticationScope;
  try {
    const { identityToken, fullName } = await AppleAuthentication.signInAsync({
      requestedScopes: [FULL_NAME, EMAIL],
      nonce: hashedNonce,
    });
    return { identityToken, nameParts: [fullName?.givenName, fullName?.middleName, fullName?.familyName] };
  } catch (error) {
    if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
    throw error;
  }
}
