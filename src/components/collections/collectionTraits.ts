import { getCollectionDisplayTitle } from '@/lib/collections/collectionPresentation';
import type { Collection, CollectionCreator } from '@korvanta/api';
import { slugifyBrandName } from '@korvanta/utils/deals/slugifyBrandName';

export const PARTNER_COLLECTION_SLUG = 'harlid_reports';

const BRAND_PREFIX = 'name_brand::';

type MaybeCollection = Collection | null | undefined;

/** The creator whose picks these are, if there is enough to show of them. */
export function getCollectionCreator(collection: MaybeCollection): CollectionCreator | undefined {
  const creator = collection?.types?.includes('creator') ? collection.metadata?.creator : undefined;
  return creator?.name && creator.description && creator.pfpImageURL && creator.links?.length
    ? creator
    : undefined;
}

export const shouldKeepCreatorSummarySticky = (slug: string, isCreatorCollection: boolean): boolean =>
  isCreatorCollection && slug === PARTNER_COLLECTION_SLUG;

/** A list begins with a spacer as high as its chrome, or pins its sticky rows below that. */
export const getCollectionListTopInset = (hasStickyRows: boolean, chromeHeight: number) => ({
  addChromeSpacer: !hasStickyRows,
  stickyHeaderOffset: hasStickyRows ? chromeHeight : 0,
});

/** What the heart of a collection's page follows; its slug is empty where there is nothing. */
export function getFavoriteTarget(collection: MaybeCollection, brandSlug?: string, isBrandSearch = false) {
  const { slug = '', title } = collection ?? {};
  const namedBrand = slug.startsWith(BRAND_PREFIX) ? slug.slice(BRAND_PREFIX.length) : undefined;
  const isBrand =
    !!brandSlug || namedBrand !== undefined || (isBrandSearch && !slug.startsWith('name_brand_'));
  return {
    type: isBrand ? 'brand' : 'category',
    slug: isBrand && slug ? brandSlug || slugifyBrandName(namedBrand ?? (title || slug)) : slug,
    name: title || undefined,
  };
}

interface BannerInputs {
  selectedCollection: MaybeCollection;
  isCreatorCollection: boolean;
  isSearchCollection: boolean;
  isBrandCollection: boolean;
  localizedDealsWord: string;
  formatCatalogTitle: (title: string) => string;
}

const wordsOf = (text: string) =>
  text
    .toLocaleLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/** A category is titled "… Deals", unless its title speaks of deals already. */
export function getCollectionCatalogBannerTitle(inputs: BannerInputs): string | undefined {
  const {
    selectedCollection: collection,
    isCreatorCollection,
    isSearchCollection,
    isBrandCollection,
  } = inputs;
  const title = getCollectionDisplayTitle(collection);
  if (!collection?.slug || !title || isCreatorCollection || isSearchCollection || isBrandCollection)
    return undefined;
  const dealWords = ['deal', 'deals', ...wordsOf(inputs.localizedDealsWord)];
  const staysAsItIs =
    !collection.types?.includes('regular') || wordsOf(title).some((word) => dealWords.includes(word));
  return staysAsItIs ? title : inputs.formatCatalogTitle(title);
}
