/** A page is never installed. */
export const getInstallTime = async (): Promise<Date | null> => null;
