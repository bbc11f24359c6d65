import {
  expoGradientFromJSON,
  type GradientDrawing,
  linearGradientFromColors,
} from '@/components/design-system/gradients';
import type { Collection, CollectionGradient } from '@korvanta/api';

export interface CollectionArtwork {
  image: string | undefined;
  gradient: GradientDrawing;
}

const DEFAULT_COLORS = ['#FF6B6B', '#FF8E53'];
const LOOP_PLACES = 5;

export const LOOP_PREFERRED_SLUGS = [
  'name_brand_household',
  'snacks',
  'kitchen',
  'toys_games',
  'date_night_couples',
];

const gradientOfColors = (colors: string | readonly string[]): GradientDrawing =>
  expoGradientFromJSON(linearGradientFromColors(colors));

/** A record without stops, or with a stop without colour, is none. */
function gradientOfRecord(record: CollectionGradient | undefined): GradientDrawing | undefined {
  if (!record?.stops?.length || !record.stops.every((stop) => stop?.color)) return undefined;
  const last = Math.max(1, record.stops.length - 1);
  return expoGradientFromJSON({
    type: 'linear',
    angle: record.angle ?? 90,
    stops: record.stops.map(({ color, position }, index) => ({
      color,
      position: position ?? (index / last) * 100,
    })),
  });
}

const gradientOfList = (colors: string[] | undefined) =>
  colors && colors.length >= 2 ? gradientOfColors(colors) : undefined;

/** The picture and the gradient that stand for a collection on a tile. */
export const getCollectionArtwork = ({
  image,
  metadata,
}: Partial<Pick<Collection, 'image' | 'metadata'>>): CollectionArtwork => ({
  image: metadata?.imageURL || image,
  gradient:
    gradientOfRecord(metadata?.linearGradientConfig) ??
    gradientOfList(metadata?.linearGradient) ??
    gradientOfColors(DEFAULT_COLORS),
});

/** The gradient behind a collection's own page, if it has any colour. */
export function getCollectionSurfaceGradient(
  collection: Pick<Collection, 'metadata'> | null | undefined,
): GradientDrawing | null {
  const metadata = collection?.metadata;
  return (
    gradientOfRecord(metadata?.linearGradientConfig) ??
    gradientOfRecord(metadata?.seasonalLinearGradientConfig) ??
    gradientOfList(metadata?.linearGradient) ??
    (metadata?.color ? gradientOfColors(metadata.color) : null)
  );
}

/** Exactly five collections with a picture, repeated where there are fewer; or none. */
export function selectLoopCollections(collections: readonly Collection[]): Collection[] {
  const pictured = collections.filter(({ image, metadata }) => metadata?.imageURL || image);
  const bySlug = new Map(pictured.map((collection) => [collection.slug, collection]));
  const ordered = [...new Set([...LOOP_PREFERRED_SLUGS, ...bySlug.keys()])].flatMap(
    (slug) => bySlug.get(slug) ?? [],
  );
  if (ordered.length === 0) return [];
  return Array.from({ length: LOOP_PLACES }, (_, place) => ordered[place % ordered.length]!);
}
