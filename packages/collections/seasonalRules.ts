import type { Collection, CollectionGraphic } from '@korvanta/api';

/** A draw date that is no date never passes. */
export const isExpiredGiveawayCollection = (
  { metadata }: Pick<Collection, 'metadata'>,
  now = Date.now(),
): boolean => Date.parse(metadata?.giveaway?.drawDate ?? '') <= now;

export const resolveGraphicImageURL = (graphic: CollectionGraphic, locale: string): string =>
  (locale === 'es' && graphic.imageURLEs) || (graphic.imageURL ?? '');

export const resolveGraphicAltText = (graphic: CollectionGraphic, locale: string): string =>
  (locale === 'es' && graphic.altTextEs) || (graphic.altText ?? '');

/** A Spanish picture is better than an English film. */
export function resolveGraphicVideoURL(graphic: CollectionGraphic, locale: string): string | undefined {
  if (locale === 'es' && (graphic.videoURLEs || graphic.imageURLEs)) return graphic.videoURLEs || undefined;
  return graphic.videoURL || undefined;
}
