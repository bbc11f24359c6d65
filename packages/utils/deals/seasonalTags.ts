import { PRODUCT_TAG_ICON_COLOR } from '@korvanta/constants/badges';

/** Icon names as the seasonal tags spell them, and the icons of ours. */
export const SEASONAL_TAG_ICONS: Readonly<Record<string, string>> = {
  snowflake: 'snow',
  heart: 'heart',
  gift: 'gift',
  sparkles: 'sparkles',
  star: 'star',
  flame: 'flame',
  sun: 'sun',
  moon: 'moon',
  zap: 'zap',
  'party-popper': 'party',
  trophy: 'trophy',
  crown: 'crown',
  rocket: 'rocket',
  diamond: 'diamond',
  cherry: 'cherry',
  candy: 'candy',
  'tree-pine': 'pine-tree',
  cake: 'cake-slice',
  'shopping-bag': 'sparkles',
};

/** The icon of a seasonal tag; nothing when the tag wants none, sparkles for a name that we don't know. */
export function resolveSeasonalTagIcon(name: string | null | undefined): string | undefined {
  const key = name?.trim().toLowerCase();
  if (!key || key === 'none') return undefined;
  return Object.hasOwn(SEASONAL_TAG_ICONS, key) ? SEASONAL_TAG_ICONS[key] : 'sparkles';
}

/** The icon takes the colour of the tag's text; the background has no say in it. */
export function resolveSeasonalTagIconColor(tag: {
  backgroundColors?: readonly string[] | null;
  textColor?: string | null;
}): string {
  return tag.textColor?.trim() || PRODUCT_TAG_ICON_COLOR;
}
