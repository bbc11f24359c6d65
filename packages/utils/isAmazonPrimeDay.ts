const JULY = 6;

/** From 8 to 11 July, by the device's calendar. */
export function isAmazonPrimeDay(): boolean {
  const today = new Date();
  return today.getMonth() === JULY && today.getDate() >= 8 && today.getDate() <= 11;
}
