import {
  AMAZON_IMAGE_BASE_URL,
  BEST_BUY_IMAGE_HOST,
  EBAY_IMAGE_HOST,
  WALMART_IMAGE_HOST,
  WAYFAIR_IMAGE_HOST,
} from '@korvanta/constants/retailerImageHosts';
import { LOG_CONTEXTS, logger } from '@korvanta/utils/logger';

import { parseUrl } from './retailerIdentity';
import { clamp } from '../clamp';

/** Pixel ratio assumed when the caller gives none. */
export const DEFAULT_AMAZON_IMAGE_DPR = 1.5;
export const WAYFAIR_IMAGE_SIZES = [100, 200, 300, 400, 500, 600, 700, 800, 900, 1200] as const;
export const EBAY_IMAGE_SIZES = [100, 200, 300, 400, 500, 600, 800, 900, 1000, 1200, 1600] as const;

const BUCKET = 100;
const LARGEST_BUCKET = 1500;
const LARGEST_RETAILER_SIZE = 800;

export interface ImageSizingOptions {
  /** The view's width in layout points. */
  layoutWidth?: number;
  /** The device's pixel ratio; more than 2 shows no difference. */
  dpr?: number;
  /** Names the calling view in the debug line. */
  context?: string;
  bucketSize?: number;
  minBucketValue?: number;
  maxBucketValue?: number;
  debug?: boolean;
}

type ImageAddress = string | null | undefined;

const roundUp = (value: number, step: number) => Math.ceil(value / step) * step;

/** The Amazon image id in an address, or an empty text. */
export const extractImageId = (address: string): string => /\/I\/([^._]+)/.exec(address)?.[1] ?? '';

function sizing({ layoutWidth = 0, dpr = DEFAULT_AMAZON_IMAGE_DPR, minBucketValue }: ImageSizingOptions) {
  const hasWidth = Number.isFinite(layoutWidth) && layoutWidth > 0;
  const width = hasWidth ? layoutWidth : (minBucketValue ?? BUCKET);
  const ratio = clamp(dpr, 1, 2);
  return { width, ratio, pixels: Math.ceil(width * ratio) };
}

export const getTargetImagePixels = (options: ImageSizingOptions): number => sizing(options).pixels;

/** An Amazon picture, given by its address or bare id, at the size of the view. Other addresses stay. */
export function getAmazonImageUrl(image: ImageAddress, options: ImageSizingOptions = {}): string {
  if (!image) return '';
  const isAddress = /^[a-z][a-z\d+.-]*:/i.test(image);
  if (isAddress && !(image.includes('amazon') && image.includes('/I/'))) return image;
  const id = isAddress ? extractImageId(image) : image;
  if (!id) return '';

  const { bucketSize = BUCKET, minBucketValue = BUCKET, maxBucketValue = LARGEST_BUCKET } = options;
  const { width, ratio, pixels } = sizing(options);
  const bucket = clamp(roundUp(pixels, bucketSize), minBucketValue, maxBucketValue);
  if (options.debug) {
    logger.log(
      { context: LOG_CONTEXTS.UI },
      `[getAmazonImageUrl] context=${options.context ?? 'unknown'} layoutWidth=${width} ` +
        `requestedDpr=${options.dpr ?? DEFAULT_AMAZON_IMAGE_DPR} effectiveDpr=${ratio} ` +
        `targetPixels=${pixels} bucket=${bucket}`,
    );
  }
  return `${AMAZON_IMAGE_BASE_URL}${id}.SL${bucket}_.jpg`;
}

/** Walmart scales to the exact pixel. */
export function resolveWalmartImageUrl(address: string, options: ImageSizingOptions = {}): string {
  const url = address.includes(WALMART_IMAGE_HOST) && parseUrl(address);
  if (!url) return address;
  const size = String(
    Math.max(
      Math.min(getTargetImagePixels(options), LARGEST_RETAILER_SIZE),
      options.minBucketValue ?? BUCKET,
    ),
  );
  url.searchParams.set('odnWidth', size);
  url.searchParams.set('odnHeight', size);
  if (!url.searchParams.has('odnBg')) url.searchParams.set('odnBg', 'FFFFFF');
  return url.toString();
}

/** A picture of Wayfair, Best Buy or eBay at the next size that the shop has. Other addresses stay. */
export function resizeRetailerImageUrl(
  address: string,
  targetPixels: number,
  largest: number = LARGEST_RETAILER_SIZE,
): string {
  const size = clamp(roundUp(targetPixels, BUCKET), BUCKET, largest);
  if (address.includes(WAYFAIR_IMAGE_HOST)) {
    const side = WAYFAIR_IMAGE_SIZES.find((offered) => offered >= size) ?? 1200;
    return address.replace(/(\/im\/\d+\/)resize-[^/]*/, `$1resize-h${side}-w${side}%5Ecompr-r85`);
  }
  if (address.includes(BEST_BUY_IMAGE_HOST)) {
    return `${address.split(';', 1)[0]};maxHeight=${size};maxWidth=${size}`;
  }
  if (address.includes(EBAY_IMAGE_HOST)) {
    const side = EBAY_IMAGE_SIZES.find((offered) => offered >= size) ?? 1600;
    return address.replace(/\/s-l\d+\.[a-z]+(?=$|\?)/i, `/s-l${side}.webp`);
  }
  return address;
}

/** Any retailer's picture at the size of the view. */
export function resolveCarouselImageUrl(image: ImageAddress, options: ImageSizingOptions = {}): string {
  if (!image) return '';
  if (image.includes(WALMART_IMAGE_HOST)) return resolveWalmartImageUrl(image, options);
  const largest = options.maxBucketValue ?? LARGEST_BUCKET;
  return getAmazonImageUrl(resizeRetailerImageUrl(image, getTargetImagePixels(options), largest), options);
}

/** An Amazon picture for a view of 300 points. */
export function getAmazonAppImageUrl(address: ImageAddress): string {
  const id = address && extractImageId(address);
  return id ? getAmazonImageUrl(id, { layoutWidth: 300, context: 'app-image' }) : (address ?? '');
}

export function convertToAmazonWebp(address: ImageAddress, width = 960, quality = 65): string {
  const id = address && extractImageId(address);
  return id ? `${AMAZON_IMAGE_BASE_URL}${id}.UL${width}_FMwebp_QL${quality}_.jpg` : (address ?? '');
}

/** Any retailer's picture in few bytes, for pages with large pictures. */
export function getOptimizedImageUrl(address: ImageAddress, width = 960, quality = 65): string {
  return convertToAmazonWebp(address && resizeRetailerImageUrl(address, width), width, quality);
}
