/** A store's letter mark. */
export interface StoreAvatarStyle {
  initial: string;
  background: string;
  foreground: string;
  gradient?: readonly [string, string];
}

const WHITE = '#FFFFFF';
const NAVY = '#172554';

const avatar = (
  initial: string,
  background: string,
  foreground: string,
  gradient?: readonly [string, string],
): StoreAvatarStyle => ({ initial, background, foreground, ...(gradient && { gradient }) });

const BEST_BUY = avatar('B', '#FFE000', NAVY, ['#FFE866', '#FFD600']);

export const STORE_AVATARS = {
  amazon: avatar('A', '#F59300', WHITE, ['#FFB84D', '#F08804']),
  walmart: avatar('W', '#0071CE', WHITE, ['#3D95E8', '#0058A5']),
  ebay: avatar('E', '#E53238', WHITE, ['#E53238', '#B5252B']),
  target: avatar('T', '#CC0000', WHITE, ['#E53935', '#CC0000']),
  wayfair: avatar('W', '#7F187F', WHITE, ['#9B339B', '#6B126B']),
  costco: avatar('C', '#E31837', WHITE, ['#EF4A5F', '#C4122C']),
  homedepot: avatar('H', '#F96302', WHITE, ['#FF8A3D', '#E25500']),
  bestbuy: BEST_BUY,
  'best-buy': BEST_BUY,
} as const;

/** A store without a mark of its own gets its first letter on grey. */
export const getStoreAvatar = (key: string, name: string): StoreAvatarStyle =>
  Object.hasOwn(STORE_AVATARS, key)
    ? STORE_AVATARS[key as keyof typeof STORE_AVATARS]
    : avatar(([...name][0] ?? '').toUpperCase(), '#64748B', WHITE, ['#94A3B8', '#64748B']);

export const FAVORITE_STORE_AVATARS = {
  amazon: STORE_AVATARS.amazon,
  walmart: STORE_AVATARS.walmart,
  bestbuy: STORE_AVATARS.bestbuy,
  ebay: STORE_AVATARS.ebay,
  lowes: avatar('L', '#004990', WHITE),
  newegg: avatar('N', '#F39820', NAVY),
  homedepot: avatar('H', '#F96302', WHITE),
  target: avatar('T', '#CC0000', WHITE),
  macys: avatar('M', '#E21A2C', WHITE),
  samsclub: avatar('S', '#0067A0', WHITE),
} as const;

export type FavoriteStoreKey = keyof typeof FAVORITE_STORE_AVATARS;

/** The stores that a shopper can favour or block, in the order in which they are shown. */
export const FAVORITE_STORE_KEYS = Object.keys(FAVORITE_STORE_AVATARS) as readonly FavoriteStoreKey[];
