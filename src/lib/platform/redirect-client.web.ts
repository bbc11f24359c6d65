/** A browser never tells where a redirect leads: tracked links are opened as they are. */
export function installRedirectClient(): void {}
