/** The one helper that the sign-in library takes from TypeScript's large set of them (see metro.config.js). */
export const __rest = (record: object | null | undefined, taken: string[]): object =>
  Object.fromEntries(Object.entries(record ?? {}).filter(([key]) => !taken.includes(key)));
