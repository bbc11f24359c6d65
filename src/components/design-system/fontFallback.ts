/** The family as texts name it. A phone takes the system's face by itself when a font is missing. */
export const withFallback = (family: string) => family;
