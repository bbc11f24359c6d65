export const TOP_PICKS_SMALL_LAYOUT = { imageSize: 100, padding: 10, headerImageGap: 2 };
export const TOP_PICKS_MEDIUM_LAYOUT = {
  imageSize: 78,
  maxItems: 3,
  padding: 11,
  headerContentGap: 6,
  itemGap: 5,
};
export const IOS_FAMILY_SIZES = { small: { width: 158, height: 158 }, medium: { width: 338, height: 158 } };
export const IOS_MEDIUM_ASPECT = IOS_FAMILY_SIZES.medium.width / IOS_FAMILY_SIZES.medium.height;
export const IOS_SMALL_ASPECT = IOS_FAMILY_SIZES.small.width / IOS_FAMILY_SIZES.small.height;

export const ANDROID_TOP_PICKS_LAYOUT = {
  imageSize: 90,
  padding: 10,
  headerContentGap: 8,
  itemHorizontalPadding: 2,
  cardRadius: 24,
  minCardHeight: 170,
};
export const ANDROID_HERO_LAYOUT = { imageSize: 116, padding: 12, cardRadius: 24, minCardHeight: 188 };

/** As `app.config.ts` declares the two widgets to the launcher. */
export const ANDROID_WIDGET_NAMES = { topPicks: 'top_picks', hero: 'top_pick_hero' };

/** One widget, in a small and a medium size. */
export const IOS_WIDGET_NAME = ANDROID_WIDGET_NAMES.topPicks;

/** For a widget that is not placed, or whose launcher tells no size. */
export const ANDROID_WIDGET_RENDER_SIZES = {
  topPicks: { width: 379, height: 237 },
  hero: { width: 189, height: 237 },
};

export const WIDGET_COLORS = {
  brand: '#FF6329',
  warm: '#FFF8F4',
  white: '#FFFFFF',
  placeholder: '#FFF0E8',
  dark: '#18181B',
  midGrey: '#71717A',
  lightGrey: '#A1A1AA',
  discount: '#E11D48',
  discountBorder: '#9F1239',
};

/** An Android card has the shape of its iOS twin, unless its content needs more. */
export const androidCardHeight = (width: number, aspect: number, minHeight: number): number =>
  Math.max(minHeight, Math.round(width / aspect));
