/**
 * Takes the next step once a browser's address has followed the one that the router has just been asked for: taken
 * together, they would leave a single entry in its history. A phone has no address.
 */
export const onceAddressFollows = (next: () => void): void => next();
