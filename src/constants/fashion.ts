import type { Collection } from '@korvanta/api';
import { artworkAddress } from '@korvanta/constants/artwork';

export const FASHION_CATEGORY = 'Clothing, Shoes & Jewelry';

/** Stands for the fashion landing in lists of collections; the catalog does not know it. */
export const FASHION_ENTRY_COLLECTION: Collection = {
  slug: 'fashion',
  title: 'Fashion',
  image: '',
  buttonLabel: 'Shop Now',
  badge: '',
  types: ['regular'],
  metadata: { imageURL: artworkAddress('entry', 'fashion'), linearGradient: ['#FB7118', '#FB7118'] },
};

export type FashionAudience = 'women' | 'men' | 'kids';

const under = (...names: string[]) => [FASHION_CATEGORY, ...names].join('/');

export const FASHION_AUDIENCES: readonly { key: FashionAudience; topPaths: string[] }[] = [
  { key: 'women', topPaths: [under('Women')] },
  { key: 'men', topPaths: [under('Men')] },
  { key: 'kids', topPaths: [under('Girls'), under('Boys'), under('Baby')] },
];

const AISLE_NAMES = {
  clothing: 'Clothing',
  shoes: 'Shoes',
  handbags: 'Handbags & Wallets',
  jewelry: 'Jewelry',
  watches: 'Watches',
  accessories: 'Accessories',
  girls: 'Girls',
  boys: 'Boys',
  baby: 'Baby',
};

type FashionAisleSlug = keyof typeof AISLE_NAMES;

const aisles = (parents: string[], slugs: FashionAisleSlug[]) =>
  slugs.map((slug) => ({ slug, paths: [under(...parents, AISLE_NAMES[slug])] }));

const FASHION_AUDIENCE_AISLES = {
  women: aisles(['Women'], ['clothing', 'shoes', 'handbags', 'jewelry', 'watches', 'accessories']),
  men: aisles(['Men'], ['clothing', 'shoes', 'jewelry', 'watches', 'accessories']),
  kids: aisles([], ['girls', 'boys', 'baby']),
};

export interface FashionSection {
  key: string;
  title: string;
  audience: FashionAudience;
  /** Where a section of the overview of all audiences leads. */
  targetAudience?: FashionAudience;
  aisle: { slug: string; name: string; paths: string[]; display: 'card' };
}

/** For the namespace `components.fashion`. */
type Translate = (key: `audiences.${FashionAudience}.label` | `aisles.${FashionAisleSlug}`) => string;

const titled = (title: string, slug: string, paths: string[]): Pick<FashionSection, 'title' | 'aisle'> => ({
  title,
  aisle: { slug, name: title, paths, display: 'card' },
});

export function getFashionSections(audience: FashionAudience | 'all', t: Translate): FashionSection[] {
  if (audience === 'all') {
    return FASHION_AUDIENCES.map(({ key, topPaths }) => ({
      key: `audience-${key}`,
      audience: key,
      targetAudience: key,
      ...titled(t(`audiences.${key}.label`), key, topPaths),
    }));
  }
  return FASHION_AUDIENCE_AISLES[audience].map(({ slug, paths }) => ({
    key: `${audience}-${slug}`,
    audience,
    ...titled(t(`aisles.${slug}`), slug, paths),
  }));
}

export const hasFashionEntry = (collections: readonly Collection[]): boolean =>
  collections.some(({ slug }) => slug === FASHION_ENTRY_COLLECTION.slug);

export const withFashionEntry = (collections: Collection[]): Collection[] =>
  hasFashionEntry(collections) ? collections : [...collections, FASHION_ENTRY_COLLECTION];
