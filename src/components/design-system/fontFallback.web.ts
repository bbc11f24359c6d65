/** Left to itself, a browser sets text whose font is missing or late in a serif face. */
export const withFallback = (family: string) => `${family}, System`;
