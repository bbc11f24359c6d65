import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Answers 404 where the address has no picture, so that the next candidate gets its turn. */
export function getGravatarUrl(email: string, size = 200): string | null {
  const address = email.trim().toLowerCase();
  if (!address) return null;
  return `https://gravatar.com/avatar/${bytesToHex(sha256(utf8ToBytes(address)))}?d=404&s=${size}`;
}

export interface AvatarSources {
  /** Null was never set; the empty text was removed by the shopper. */
  avatarUrl?: string | null;
  oauthAvatarUrl?: string | null;
  email?: string | null;
  size?: number;
}

/** The pictures to try for somebody, in their order. Who removed their picture doesn't get Google's back. */
export function getAvatarCandidates({ avatarUrl, oauthAvatarUrl, email, size }: AvatarSources): string[] {
  const providerPicture = avatarUrl !== '' && avatarUrl !== oauthAvatarUrl ? oauthAvatarUrl : null;
  return [avatarUrl, providerPicture, email && getGravatarUrl(email, size)].filter(
    (address): address is string => Boolean(address),
  );
}
