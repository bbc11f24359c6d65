/* Texts out of values that may be anything: replies, stored records, parameters of links. */

export const isText = (value: unknown): value is string => typeof value === 'string';

export const isTextList = (value: unknown): value is string[] => Array.isArray(value) && value.every(isText);

/** Any text, even an empty one. */
export const asText = (value: unknown): string | undefined => (isText(value) ? value : undefined);

/** A text that is not empty, as it is. */
export const filledText = (value: unknown): string | undefined => asText(value) || undefined;

/** A text that is not blank, trimmed. */
export const trimmedText = (value: unknown): string | undefined => asText(value)?.trim() || undefined;

/** The first of the values that is a text and not blank, trimmed. */
export const firstText = (...values: unknown[]): string | undefined => values.map(trimmedText).find(Boolean);

/** The texts of a list, without whatever else it may hold. */
export const textsOf = (value: unknown): string[] => (Array.isArray(value) ? value.filter(isText) : []);

/** The entries of a joined list, trimmed and without the blank ones. */
export const splitList = (text: string, separator: string | RegExp): string[] =>
  text
    .split(separator)
    .map((entry) => entry.trim())
    .filter(Boolean);

export const capitalized = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1);

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** The first characters of a text, none of them halved. */
export const cutText = (text: string, characters: number): string => [...text].slice(0, characters).join('');
