import { extractImageId } from '@korvanta/utils/deals/retailerImages';

const KEPT = 24;

/** The newest last. All sizes of one retailer's picture share an entry. */
const thumbnails = new Map<string, unknown>();
const keyOf = (address: string) => extractImageId(address) || address;

export function rememberDealThumbnail(
  addresses: readonly (string | null | undefined)[],
  thumbnail: unknown,
): void {
  if (!thumbnail) return;
  for (const address of addresses) {
    if (!address) continue;
    thumbnails.delete(keyOf(address));
    thumbnails.set(keyOf(address), thumbnail);
  }
  for (const key of [...thumbnails.keys()].slice(0, -KEPT)) thumbnails.delete(key);
}

export const getDealThumbnail = (address: string | null | undefined): unknown =>
  address ? thumbnails.get(keyOf(address)) : undefined;
