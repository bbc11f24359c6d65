import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { Session, User } from '@supabase/supabase-js';

import { appPreferencesMmkv, mmkv, readJson } from '@/lib/storage';
import { supabase } from '@/lib/supabase';
import { STORAGE_KEYS_AUTH } from '@korvanta/constants';
import { isRecord } from '@korvanta/utils/isRecord';

import { readLinkParameters } from './linkParameters';
import { noteResetSession } from './resetLink';

/*
 * The one door for links that carry a session. Anybody can send such a link, and would put the shopper into the
 * sender's account: so it counts only while this device waits for one, and only once.
 */

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
/** Mails are opened late. Google's page is in front, and a sign-in that was cut off may not leave the door open. */
const AWAITED_FOR_MS = { google: 10 * MINUTE_MS, signup: DAY_MS, recovery: DAY_MS };
const USED_LINKS_KEPT = 20;

type SessionLinkPurpose = keyof typeof AWAITED_FOR_MS;
const PURPOSES = Object.keys(AWAITED_FOR_MS) as SessionLinkPurpose[];

export interface SignInResult {
  user: User | null;
  session: Session | null;
}

const digest = (text: string) => bytesToHex(sha256(utf8ToBytes(text)));
const addressDigest = (email: string) => digest(email.trim().toLowerCase());
const keyOf = (purpose: SessionLinkPurpose) => STORAGE_KEYS_AUTH.AWAITED_LINK_PREFIX + purpose;

/** Opens the door for one link. Where the address is known, only a session of that address gets through. */
export function expectSessionLink(purpose: SessionLinkPurpose, email?: string): void {
  mmkv.set(keyOf(purpose), JSON.stringify({ since: Date.now(), address: email && addressDigest(email) }));
}

export const stopExpectingSessionLink = (purpose: SessionLinkPurpose): void =>
  void mmkv.remove(keyOf(purpose));

function awaitedLinks() {
  return PURPOSES.flatMap((purpose) => {
    const stored = readJson(mmkv, keyOf(purpose));
    const isAwaited =
      isRecord(stored) && Math.abs(Date.now() - Number(stored.since)) <= AWAITED_FOR_MS[purpose];
    return isAwaited ? [{ purpose, address: stored.address }] : [];
  });
}

/** Whether the mail with the link was sent to this address, and not opened yet. */
export const isSessionLinkExpected = (purpose: SessionLinkPurpose, email: string): boolean =>
  awaitedLinks().some((link) => link.purpose === purpose && link.address === addressDigest(email));

function usedLinks(): unknown[] {
  const stored = readJson(appPreferencesMmkv, STORAGE_KEYS_AUTH.USED_LINKS);
  return Array.isArray(stored) ? stored : [];
}

async function admit(
  access_token: string,
  refresh_token: string,
  type: string | undefined,
  isOvertaken: () => Promise<boolean>,
): Promise<SignInResult | undefined> {
  const awaited = awaitedLinks();
  if (awaited.length === 0 || usedLinks().includes(digest(access_token))) return undefined;

  // Whose link it is, only the backend can tell: what a token says of itself could be forged.
  const owner = await supabase.auth.getUser(access_token);
  if (owner.error) throw owner.error;
  const ownerAddress = addressDigest(owner.data.user.email ?? '');
  const fitting = awaited.filter(({ address }) => address === undefined || address === ownerAddress);
  const answered = fitting.find(({ purpose }) => purpose === type) ?? fitting[0];
  if (!answered || (await isOvertaken())) return undefined;
  // Before the session is told, since the reset screen decides at that moment.
  if (answered.purpose === 'recovery' && type === 'recovery') noteResetSession(access_token);

  const { data, error } = await supabase.auth.setSession({ access_token, refresh_token });
  if (error) throw error;
  stopExpectingSessionLink(answered.purpose);
  const used = [digest(access_token), ...usedLinks()].slice(0, USED_LINKS_KEPT);
  appPreferencesMmkv.set(STORAGE_KEYS_AUTH.USED_LINKS, JSON.stringify(used));
  return data;
}

let entering: { token: string; result: Promise<SignInResult | undefined> } | undefined;

/**
 * Signs in with the tokens of a link; nothing where it has none, is not awaited, or was overtaken by another sign-in.
 * Fails with its error code.
 */
export async function createSessionFromUrl(
  link: string,
  isOvertaken = async () => false,
): Promise<SignInResult | undefined> {
  const parameters = readLinkParameters(link);
  const errorCode = parameters.error_code ?? parameters.errorCode ?? parameters.error;
  if (errorCode) throw new Error(errorCode);
  const { access_token: token, refresh_token: refreshToken = '' } = parameters;
  if (!token) return undefined;

  // Android hands Google's link both to the sign-in that waits for it and to the app: they share one answer.
  if (entering?.token === token) return entering.result;
  const result = admit(token, refreshToken, parameters.type, isOvertaken).finally(() => {
    if (entering?.token === token) entering = undefined;
  });
  entering = { token, result };
  return result;
}
