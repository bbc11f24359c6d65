import { MEDIA_BASE_URL } from './serviceAddresses';

/** The product's artwork lies in two accounts of the image service. */
const PRIMARY_IMAGES_BASE = `${MEDIA_BASE_URL}/images/primary`;

/** For screens that form addresses from image ids of their own: this, a slash, the id and "/public". */
export const CF_IMAGES_BASE = `${MEDIA_BASE_URL}/images/second`;

/** The start of the addresses of pictures of categories, aisles and subcategories. */
export const ARTWORK_IMAGE_BASE = PRIMARY_IMAGES_BASE;

const PRIMARY_IMAGES = [
  'goldConfetti',
  'korvantaMan',
  'korvantaLogoSad',
  'korvantaorangeman',
  'korvantaorangetext',
  'korvantaorangetextandroid',
  'dealFeedbackLiked',
  'dealFeedbackBought',
  'dealFeedbackDidntWork',
  'dealFeedbackDidntLike',
  'shoppingPreferencesHeart',
  'shoppingPreferencesBag',
  'shoppingPreferencesSliders',
  'viewAllCollectionsEn',
  'viewAllCollectionsEs',
  'i1',
  'profileInvite',
  'promoCode',
  'triangleAlert',
  'trophy',
  'blogIconAmazon',
  'blogIconDollarGeneral',
  'blogIconKroger',
] as const;

const SECOND_IMAGES = [
  'loadGif',
  'blogIconWalmart',
  'blogIconFood',
  'blogIconCVS',
  'blogIconOtherRetailers',
  'logoWordmark',
  'communityMascotWave',
  'communityMascotChat',
  'communityMascotSearch',
] as const;

/** Steps of the claim guide that have a picture for the app, the desktop web site and the mobile web site. */
const GUIDE_STEPS = [
  'Addgiftcard',
  'Addtocartld',
  'Buynow',
  'Clipcoupon',
  'Copyvisitamazon',
  'Pastepromocode',
  'Proceedld',
  'Sns',
  'Snscoupon',
  'Subscribeatc',
  'Viewdealonamazon',
  'Viewdealonwalmart',
  'Applyextrasavings',
  'Addtocartwalmart',
] as const;

const GUIDE_IMAGES = [
  ...GUIDE_STEPS.flatMap((step) => [
    `dynamicguide${step}` as const,
    `dynamicguide${step}Web` as const,
    `dynamicguide${step}Mobile` as const,
  ]),
  // Only the desktop site applies other discounts, and it has no step for the way of paying.
  'dynamicguideApplyotherdiscountsWeb',
  'dynamicguidePaywith',
  'dynamicguidePaywithMobile',
] as const;

type ImageKey =
  | (typeof PRIMARY_IMAGES)[number]
  | (typeof SECOND_IMAGES)[number]
  | (typeof GUIDE_IMAGES)[number]
  | 'profileRate';

const addresses = (base: string, keys: readonly string[]) =>
  keys.map((key) => [key, `${base}/${key}/public`]);

/** Every remote picture of the product itself by its key; any other key has no address. */
export const IMAGE_URLS = Object.freeze(
  Object.fromEntries([
    ...addresses(PRIMARY_IMAGES_BASE, [...PRIMARY_IMAGES, ...GUIDE_IMAGES]),
    ...addresses(CF_IMAGES_BASE, SECOND_IMAGES),
    // The version makes phones fetch the card's new picture, which replaced another under the same id.
    ['profileRate', `${PRIMARY_IMAGES_BASE}/profileRate/public?v=4b1d90c7`],
  ]),
) as Readonly<Record<ImageKey, string>> & { readonly [key: string]: string | undefined };

/** Posters are derived from the ending of these addresses. */
const videoAddress = (account: string, id: string) =>
  `${MEDIA_BASE_URL}/videos/${account}/${id}/manifest/video.m3u8`;

export const VIDEO_URLS = {
  promoCodeTutorial: videoAddress('product', '5f0c2a7be61d4389a4b7c08e93d1f256'),
  promoCodeTutorialFull: videoAddress('product', 'c81e4d9370fa4b62b59d27a6e0138fc4'),
} as const;

const APPLY_PROMO_CODE_VIDEO = videoAddress('tutorials', '2d96b7f3a05c41e8893e5c14d7ba60f8');

type TutorialVideos = { readonly desktop: string | null; readonly mobile: string | null };

const NO_TUTORIAL: TutorialVideos = { desktop: null, mobile: null };

/** How to claim a deal, by the kind of deal and the size of the screen. */
export const TUTORIAL_VIDEO_URLS = {
  promoOnly: { desktop: null, mobile: APPLY_PROMO_CODE_VIDEO },
  couponOnly: NO_TUTORIAL,
  couponPromo: NO_TUTORIAL,
  snsOnly: NO_TUTORIAL,
  snsCoupon: NO_TUTORIAL,
  snsPromo: NO_TUTORIAL,
  snsCouponPromo: NO_TUTORIAL,
  lightningOnly: NO_TUTORIAL,
  lightningPromo: { desktop: null, mobile: APPLY_PROMO_CODE_VIDEO },
  regularDeal: NO_TUTORIAL,
} as const satisfies Record<string, TutorialVideos>;
