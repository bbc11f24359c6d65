/**
 * Base64 in the standard alphabet with its padding, between texts whose every character stands for one byte.
 * `atob` alone would also take texts with blanks or without their padding.
 */
const BASE64 = /^(?:[A-Za-z0-9+/]{4})*(?:[A-Za-z0-9+/]{2}==|[A-Za-z0-9+/]{3}=)?$/;

export const encodeBase64 = (bytes: string): string => btoa(bytes);

/** Fails on text that is not Base64. */
export function decodeBase64(text: string): string {
  if (!BASE64.test(text)) throw new Error('Not a Base64 text');
  return atob(text);
}

/** The UTF-8 bytes of a text, one character per byte. Fails on half a surrogate pair. */
export function toUtf8(text: string): string {
  return encodeURIComponent(text).replace(/%([0-9A-F]{2})/g, (_, hex: string) =>
    String.fromCharCode(parseInt(hex, 16)),
  );
}

/** The text of UTF-8 bytes; bytes that are no UTF-8 stay as they are. */
export function fromUtf8(bytes: string): string {
  try {
    return decodeURIComponent(
      bytes.replace(/[%\x80-\xff]/g, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`),
    );
  } catch {
    return bytes;
  }
}
