import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';

/** Sealed texts begin with this; JSON never does. */
const MARK = 'sealed1:';
const NONCE_BYTES = 24;

export const createSealKey = (): string => bytesToHex(getRandomBytes(32));

export const isSealed = (text: string): boolean => text.startsWith(MARK);

/** Encrypts a text with a key of `createSealKey`, so that any change to the result is noticed. */
export function seal(text: string, key: string): string {
  const nonce = getRandomBytes(NONCE_BYTES);
  const sealed = xchacha20poly1305(hexToBytes(key), nonce).encrypt(utf8ToBytes(text));
  return MARK + bytesToHex(nonce) + bytesToHex(sealed);
}

/** Fails when the text was sealed with another key, or changed since. */
export function unseal(sealedText: string, key: string): string {
  const bytes = hexToBytes(sealedText.slice(MARK.length));
  const cipher = xchacha20poly1305(hexToBytes(key), bytes.subarray(0, NONCE_BYTES));
  return bytesToUtf8(cipher.decrypt(bytes.subarray(NONCE_BYTES)));
}
