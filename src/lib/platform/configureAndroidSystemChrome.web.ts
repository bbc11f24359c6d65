/** A page has no system bars. */
export async function configureAndroidSystemChrome(): Promise<void> {}
