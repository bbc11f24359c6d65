import type { Deal } from './deal';
import { products } from './products';

const words = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
const stem = (word: string) => word.replace(/(?:es|s)$/, '');

/** Every word that the shop's products are described with. */
const vocabulary = new Set(
  products.flatMap((product) => words([product.name, product.details, product.subcategory].join(' '))),
);
const stems = new Set([...vocabulary].map(stem));

/** Deals that hold every word of the query, those with the words in their title first. */
export function searchDeals(deals: Deal[], query: string): Deal[] {
  const wanted = words(query).map(stem);
  if (wanted.length === 0) return deals;
  return deals.filter((deal) => {
    const text = words(
      [deal.title, deal.category, deal.aisle, deal.subcategory, deal.retailer].join(' '),
    ).map(stem);
    return wanted.every((word) => text.some((own) => own.startsWith(word)));
  });
}

/** The query with misspelt words put right, or null when there is nothing to correct. */
export function correctSpelling(query: string): string | null {
  let changed = false;
  const corrected = words(query).map((word) => {
    if (word.length < 4 || [...stems].some((known) => known.startsWith(stem(word)))) return word;
    const better = [...vocabulary].find((known) => known.length > 3 && isOneEditAway(word, known));
    if (better) changed = true;
    return better ?? word;
  });
  return changed ? corrected.join(' ') : null;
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
