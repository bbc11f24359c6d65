import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { getRandomBytes } from 'expo-crypto';

import { isAppleSignInAvailable, requestAppleCredential } from '@/lib/platform/appleSignIn';
import { appLink } from '@/lib/platform/appLinks';
import { openAuthSession } from '@/lib/platform/webBrowser';
import { supabase } from '@/lib/supabase';
import { AUTH_BASE_URL, SUPABASE_URL } from '@korvanta/constants';

import { captureProviderPicture } from './captureProviderPicture';
import { readLinkParameters } from './linkParameters';
import {
  createSessionFromUrl,
  expectSessionLink,
  stopExpectingSessionLink,
  type SignInResult,
} from './sessionLinks';

/** Google names the host that asks, and shoppers should read ours there. Any other address stays as it is. */
export function getBrandedOAuthUrl(url: string, project = SUPABASE_URL, branded = AUTH_BASE_URL): string {
  const address = new URL(url);
  if (address.origin !== new URL(project).origin || address.pathname !== '/auth/v1/authorize') return url;
  address.hostname = new URL(branded).hostname;
  return address.toString();
}

/** "Cancel" on Google's page comes back as a denial without a reason; the backend's own refusals name one. */
function isCancellation(link: string): boolean {
  const { error, error_code: code = error } = readLinkParameters(link);
  return code === 'access_denied';
}

/** Nothing when the shopper leaves Google's page without choosing. */
export async function performGoogleOAuth(): Promise<SignInResult | undefined> {
  const returnLink = appLink('/profile');
  const { data, error } = await supabase.auth.signInWithOAuth({
    provider: 'google',
    options: { redirectTo: returnLink, skipBrowserRedirect: true },
  });
  if (error) throw error;

  let result: SignInResult | undefined;
  // Kept on the device, since Android may end the app while the browser is in front.
  expectSessionLink('google');
  try {
    const link = await openAuthSession(getBrandedOAuthUrl(data.url), returnLink);
    if (link && !isCancellation(link)) result = await createSessionFromUrl(link);
  } finally {
    stopExpectingSessionLink('google');
  }

  if (result?.user) {
    await supabase.from('users').update({ is_onboarded: true }).eq('id', result.user.id);
    await captureProviderPicture(result.user);
  }
  return result;
}

/** Nothing when the shopper closes Apple's sheet. */
export async function performAppleOAuth(): Promise<SignInResult | undefined> {
  if (!(await isAppleSignInAvailable())) throw new Error('Apple Sign-In is not available on this device.');
  const nonce = bytesToHex(getRandomBytes(16));
  const credential = await requestAppleCredential(bytesToHex(sha256(utf8ToBytes(nonce))));
  if (!credential) return undefined;
  const token = credential.identityToken;
  if (!token) throw new Error('Apple authentication error: identityToken was not returned.');

  const { data, error } = await supabase.auth.signInWithIdToken({ provider: 'apple', token, nonce });
  if (error) throw error;
  const name = credential.nameParts.filter(Boolean).join(' ');
  if (name)
    await supabase.from('users').update({ full_name: name, is_onboarded: true }).eq('id', data.user.id);
  return data;
}
