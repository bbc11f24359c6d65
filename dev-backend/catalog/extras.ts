import type { Deal } from './deal';
import { cents } from './money';
import { Random } from './random';
import { standingOf } from './teamFigures';
import { readArticles } from '../news/articles';
import { authors } from '../seed/authors';

/** Articles that name products like these. */
const NAMED_IN: [category: RegExp, slug: string][] = [
  [/Kitchen|Grocery/, 'five-kitchen-helpers-under-50'],
  [/Electronics|Phones|Video/, 'noise-cancelling-headphones-guide'],
  [/Sports/, 'small-home-gym'],
];
const articles = readArticles();

/** What only some deals carry: other conditions, other shops, and what editors wrote about them. */
export function extrasOf(deal: Deal): Record<string, unknown> {
  if (deal.retailer !== 'amazon') return {};
  const random = new Random(`extras ${deal.hash}`);
  const id = `${deal.productId.slice(0, -1)}0`;
  const offer = (condition: string, share: number) => ({
    condition,
    product_id: id,
    asin: id,
    discounted_price: cents(deal.price * share),
    deal_hash: deal.hash.replace(deal.productId, id),
    merchant_id: `A${random.text(13)}`,
    title: deal.title,
    image: deal.wire.image,
  });
  const shops = ['walmart', 'target', 'bestbuy'].filter(() => random.chance(0.4));
  const slug = NAMED_IN.find(([category]) => category.test(deal.category))?.[1];
  const article = articles.find((known) => known.slug === slug);
  const summary = `${deal.subcategory} at ${deal.percentOff} % off, rated ${deal.rating} by ${deal.ratingsCount} shoppers.`;

  return {
    ...standingOf(deal),
    ...(random.chance(0.15) && {
      condition_offers: [offer('renewed', 0.8), offer('new', 1.1)].slice(0, random.whole(1, 2)),
    }),
    ...(deal.market === 'US' && random.chance(0.2) && { linked_retailers: shops }),
    ...(deal.market === 'US' &&
      random.chance(0.15) && {
        editorials: [
          article && random.chance(0.6)
            ? {
                id: `editorial-${article.slug}`,
                kind: 'human',
                title: article.title,
                slug: article.slug,
                author: authors.find((author) => author.slug === article.author)?.name,
                cover_image: `media://covers/${article.slug}/public`,
              }
            : { id: `summary-${deal.productId}`, kind: 'ai', title: 'What shoppers like', summary },
        ],
      }),
  };
}
