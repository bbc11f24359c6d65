const PHRASES = [
  'Korvanting...',
  'Assembling Collections...',
  'Paging Editorial Team...',
  "Scouring Today's Top Deals...",
  'Verifying Promo Codes...',
  'Optimizing Your Feed...',
  'Organizing by Category...',
  'Filtering Out Fake Markups...',
  'Finding Hidden Promo Codes...',
  'Scanning Flash Sales...',
  'Checking Price History...',
  'Validating Discounts...',
  'Surfacing Hidden Deals...',
  'Analyzing Price Drops...',
  'Hunting Lightning Deals...',
  'Refreshing Top Picks...',
  'Loading Smart Savings...',
  'Curating Your Deals...',
  'Unlocking Exclusive Codes...',
  'Syncing Hourly Updates...',
  'Calculating Best Savings...',
  'Preparing Your Dashboard...',
  'Fetching Brand Deals...',
  'Personalizing Results...',
  "Gathering Today's Steals...",
  'Authenticating Savings...',
  'Spotting Trending Deals...',
];
const REMEMBERED = 10;

/** The recent phrases, with one added at the end that is not yet among them. */
export function withNextPhrase(recent: readonly string[]): string[] {
  const fresh = PHRASES.filter((phrase) => !recent.includes(phrase));
  const place = Math.floor(Math.random() * fresh.length);
  return [...recent, ...fresh.slice(place, place + 1)].slice(-REMEMBERED);
}
