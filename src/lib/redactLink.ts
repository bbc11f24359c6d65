/** What sign-in links carry and nobody but the sign-in may see. */
const SECRET_NAMES = 'access_token|refresh_token|token|token_hash|code|password|otp';
const SECRET_VALUES = new RegExp(`(^|[?&#])(${SECRET_NAMES})=[^&#]*`, 'gi');

/** The link as it may be logged, reported or sent: secrets in its query and its fragment are blotted out. */
export function redactLink(link: string): string {
  return link.replace(SECRET_VALUES, '$1$2=[redacted]');
}

const TEST_SIGN_IN_LINK = /^korvanta:\/+revyl-auth(?:[/?]|$)/i;

/** A link from outside as it may be logged or reported. One that names a test account is not shown at all. */
export const redactIncomingLink = (link: string): string =>
  TEST_SIGN_IN_LINK.test(link) ? 'korvanta://revyl-auth?[REDACTED]' : redactLink(link);

/** The same for parameters that a router has taken apart. It hands a link's fragment on under the name "#". */
export function redactLinkParams<T>(params: Readonly<Record<string, T>>): Record<string, T | string> {
  const secretName = new RegExp(`^(${SECRET_NAMES})$`, 'i');
  return Object.fromEntries(
    Object.entries(params).flatMap(([name, value]): [string, T | string][] => {
      if (name === '#' && redactLink(String(value)) !== String(value)) return [];
      return [[name, secretName.test(name) ? '[redacted]' : value]];
    }),
  );
}
