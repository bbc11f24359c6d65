import { isText } from '@korvanta/utils/texts';

/** Checks of values that come from outside, down to the last field that a screen reads. */
export { isRecord } from '@korvanta/utils/isRecord';

export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isTextOrNull = (value: unknown): value is string | null => value === null || isText(value);
export const isOptionalTextOrNull = (value: unknown): value is string | null | undefined =>
  value === undefined || isTextOrNull(value);

export const isListOf = (value: unknown, isElement: (element: unknown) => boolean): boolean =>
  Array.isArray(value) && value.every(isElement);
