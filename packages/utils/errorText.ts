/** The message of an error. Anything else that was thrown gives `otherwise`, or itself as a text. */
export const errorText = (thrown: unknown, otherwise?: string): string =>
  thrown instanceof Error ? thrown.message : (otherwise ?? String(thrown));
