import { IMAGE_URLS, TUTORIAL_VIDEO_URLS } from '@korvanta/constants/mediaAddresses';

import type { GuideSurface } from './claimGuide';
import { classifyDeal, type ClaimedDeal } from './dealClass';

/** Names of the steps' pictures, and their keys in the media table. */
export const GUIDE_IMAGE_MEDIA_KEYS: Readonly<Record<string, string>> = {
  viewdealonamazon: 'dynamicguideViewdealonamazon',
  copyvisitamazon: 'dynamicguideCopyvisitamazon',
  applyotherdiscounts: 'dynamicguideApplyotherdiscounts',
  buynow: 'dynamicguideBuynow',
  clipcoupon: 'dynamicguideClipcoupon',
  addgiftcard: 'dynamicguideAddgiftcard',
  addtocartld: 'dynamicguideAddtocartld',
  pastepromocode: 'dynamicguidePastepromocode',
  paywith: 'dynamicguidePaywith',
  proceedld: 'dynamicguideProceedld',
  sns: 'dynamicguideSns',
  snscoupon: 'dynamicguideSnscoupon',
  subscribeatc: 'dynamicguideSubscribeatc',
  walmartviewdeal: 'dynamicguideViewdealonwalmart',
  walmartextrasavings: 'dynamicguideApplyextrasavings',
  walmartaddtocart: 'dynamicguideAddtocartwalmart',
};

const MEDIA_KEY_SUFFIXES: Readonly<Record<GuideSurface, string>> = {
  native: '',
  'web-mobile': 'Mobile',
  'web-desktop': 'Web',
};

/** The picture of a guide step on the web surfaces; the app has pictures of its own. */
export function getGuideImagePath(image: string, surface: GuideSurface): string | undefined {
  const isDesktop = surface === 'web-desktop';
  if (image === 'walmartcash.png') {
    return `/images/dynamicguide/${isDesktop ? 'walmartcash/walmart-web' : 'walmart-cash-claim-mobile'}.png`;
  }
  if (image === 'walmartcashcart.png') {
    return `/images/dynamicguide/walmart-cash-claimed-${isDesktop ? 'web-annotated' : 'mobile'}.png`;
  }
  const name = image.replace('.png', '');
  const key = GUIDE_IMAGE_MEDIA_KEYS[name];
  if (!key) return `/images/dynamicguide/${name}/amzn-app.png`;
  return IMAGE_URLS[key + MEDIA_KEY_SUFFIXES[surface]] ?? IMAGE_URLS[key];
}

/** A video that shows how to claim the deal, where there is one. */
export function getTutorialVideoUrl(deal: ClaimedDeal, surface: GuideSurface = 'native'): string | null {
  const dealClass = classifyDeal(deal);
  if (!(dealClass in TUTORIAL_VIDEO_URLS)) return null;
  const { desktop, mobile } = TUTORIAL_VIDEO_URLS[dealClass as keyof typeof TUTORIAL_VIDEO_URLS];
  return surface === 'web-desktop' ? desktop : mobile;
}

/** The frame of a video stream that stands for it until it plays. */
export function getCloudflareStreamThumbnail(
  videoUrl: string | null | undefined,
  seconds = 1,
  { height = 720 }: { height?: number } = {},
): string | null {
  if (!videoUrl) return null;
  return videoUrl.replace(
    '/manifest/video.m3u8',
    `/thumbnails/thumbnail.jpg?time=${seconds}s&height=${height}`,
  );
}
