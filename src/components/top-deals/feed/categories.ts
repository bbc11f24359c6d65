import type { Collection } from '@korvanta/api';

export interface TopDealsCategory {
  name: string;
  slug: string;
  iconUrl?: string;
}

const PREFERRED_SLUGS = ['top_50', 'top_picks'];
const PREFERRED_TITLES = ['top picks', 'top picks overall'];

const isPreferred = ({ slug, title }: Collection) =>
  PREFERRED_SLUGS.includes(slug) || PREFERRED_TITLES.includes(title.trim().toLowerCase());
const orderOf = ({ typeOrderMap }: Collection) => typeOrderMap?.todays_top ?? Number.MAX_SAFE_INTEGER;

const compareTodaysTopCollections = (one: Collection, other: Collection) =>
  Number(isPreferred(other)) - Number(isPreferred(one)) ||
  orderOf(one) - orderOf(other) ||
  one.slug.localeCompare(other.slug);

/** The pages of the tab, from left to right. */
export const toCategories = (collections: readonly Collection[]): TopDealsCategory[] =>
  [...collections].sort(compareTodaysTopCollections).map(({ title, slug, metadata, image }) => ({
    name: title.replaceAll('\n', ' '),
    slug,
    iconUrl: metadata?.iconURL || metadata?.imageURL || image,
  }));
