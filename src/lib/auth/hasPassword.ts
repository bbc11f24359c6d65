/** Who joined with Google or Apple alone has none that could be asked for. */
export const hasPassword = (identities: readonly { provider: string }[] | undefined): boolean =>
  identities?.some(({ provider }) => provider === 'email') ?? false;
