import type { Deal } from './deal';
import { nameIn, products } from './products';
import { searchTerms } from '../seed/searchTerms';

const words = (text: string): string[] => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
const stem = (word: string) => word.replace(/(?:es|s)$/, '');

const wordsOf = (texts: string[]) => new Set(texts.flatMap(words));
/** Every word that the products are described with, in English and as the German shop has them. */
const vocabulary = wordsOf(
  products.flatMap((product) => [product.name, product.details, product.subcategory]),
);
const germanVocabulary = wordsOf(
  products.flatMap((product) => [
    product.germanName,
    nameIn('DE', product.subcategory),
    nameIn('DE', product.aisle),
  ]),
);

const meaningsByTerm = new Map(
  Object.entries(searchTerms).flatMap(([meanings, terms]) =>
    terms.map((term) => [term, meanings.split('|')]),
  ),
);
const meaningsOf = (query: string) => meaningsByTerm.get(query.trim().toLowerCase());

/** The misspelling that the catalog is unsure of: it searches as typed, and only suggests the other word. */
const DOUBTFUL_MISSPELLING = 'vacum';

function holdsWords(deal: Deal, wanted: string[]): boolean {
  const shelf = [deal.category, deal.aisle, deal.subcategory];
  const inShop = shelf.map((name) => nameIn(deal.market, name));
  const text = words([deal.title, deal.retailer, ...shelf, ...inShop].join(' ')).map(stem);
  return wanted.every((word) => text.some((own) => own.startsWith(word)));
}

/** Deals that hold every word of the query, or of what it means. */
export function searchDeals(deals: Deal[], query: string): Deal[] {
  const found = (meaningsOf(query) ?? [query]).map((text) => {
    const wanted = words(text).map(stem);
    return wanted.length === 0 ? deals : deals.filter((deal) => holdsWords(deal, wanted));
  });
  return found.find((some) => some.length > 0) ?? [];
}

/** The query with misspelt words put right, or null. A word that one of the shop's deals has is right. */
export function correctSpelling(
  query: string,
  shop: Deal[],
): { query: string; mode: 'auto' | 'suggest' } | null {
  if (meaningsOf(query)) return null;
  const typed = words(query);
  const known = [...(shop[0]?.market === 'DE' ? germanVocabulary : vocabulary)];
  const corrected = typed.map((word) => {
    if (word.length < 4 || shop.some((deal) => holdsWords(deal, [stem(word)]))) return word;
    return known.find((right) => right.length > 3 && isOneEditAway(word, right)) ?? word;
  });
  if (corrected.join() === typed.join()) return null;
  return { query: corrected.join(' '), mode: typed.includes(DOUBTFUL_MISSPELLING) ? 'suggest' : 'auto' };
}

function isOneEditAway(a: string, b: string): boolean {
  if (Math.abs(a.length - b.length) > 1) return false;
  let start = 0;
  while (start < a.length && a[start] === b[start]) start++;
  const [restA, restB] = [a.slice(start), b.slice(start)];
  const isSwap =
    restA.length > 1 && restA[0] === restB[1] && restA[1] === restB[0] && restA.slice(2) === restB.slice(2);
  return isSwap || restA.slice(1) === restB.slice(1) || restA.slice(1) === restB || restA === restB.slice(1);
}
