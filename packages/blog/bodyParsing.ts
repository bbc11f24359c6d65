import { parseAddress } from '@korvanta/utils/webAddress';

export type BlogRetailer = 'amazon' | 'walmart';

export interface BlogProductUnit {
  type: 'product';
  retailer: BlogRetailer;
  productId: string;
  /** The product's id, at either retailer. */
  asin: string;
}

export type BlogBodyUnit =
  { type: 'markdown'; content: string } | BlogProductUnit | { type: 'embed'; url: string };

type Product = Pick<BlogProductUnit, 'retailer' | 'productId'>;

export const LOCK_REGEX = /\{\{lock=([^}]+)\}\}/g;
const TOKEN =
  /\{\{\s*(?:product\s*=\s*(?:([A-Za-z][\w-]*)\s*:\s*([\w-]{3,})|([A-Za-z0-9]{10}))|embed\s*=\s*(https?:\/\/[^\s}]+))\s*\}\}/g;
const LINK = /(!?)\[(?:[^[\]]|\[[^[\]]*\])*\]\(\s*<?([^\s)>]+)>?(?:\s+"[^"]*")?\s*\)/g;
const HEADING = /^#{1,6}\s/;
const LONE_IMAGE = /^\[?!\[[^\]]*\]\([^)]*\)(?:\]\([^)]*\))?$/;
const LIST_ITEM = /^(?:[-*+]|\d+[.)])\s/;

export const productKey = ({ retailer, productId }: Product): string =>
  `${retailer}:${productId.toUpperCase()}`;

const productUnit = (product: Product): BlogProductUnit => ({
  type: 'product',
  ...product,
  asin: product.productId,
});

const textUnits = (content: string): BlogBodyUnit[] =>
  content.trim() ? [{ type: 'markdown', content }] : [];

export function extractLockContent(inner: string): { label: string; url: string } {
  const text = inner.trim();
  const [, label = 'View Deal', url = text] = text.match(/^\[(.+?)\]\((.+)\)$/) ?? [];
  return { label, url };
}

/** The web site locks some links; in the app they are links like any other. */
export const stripLockedLinks = (markdown: string): string =>
  markdown.replace(LOCK_REGEX, (_, inner: string) => {
    const { label, url } = extractLockContent(inner);
    return `[${label.replace(/\]/g, '\\$&')}](${url.replace(/[()]/g, '\\$&')})`;
  });

export const normalizeAsin = (text: string | null | undefined): string | null =>
  text
    ?.trim()
    .toUpperCase()
    .match(/^[A-Z0-9]{10}$/)?.[0] ?? null;

export function productFromUrl(address: string): Product | null {
  const url = parseAddress(address);
  if (!url) return null;
  const host = url.hostname.toLowerCase().replace(/^www\./, '');
  if (host === 'amazon.com' || host === 'smile.amazon.com') {
    const asin = normalizeAsin(
      url.pathname.match(/\/(?:dp|gp\/product|gp\/aw\/d)\/([a-z0-9]{10})(?:\/|$)/i)?.[1],
    );
    return asin ? { retailer: 'amazon', productId: asin } : null;
  }
  const itemId = host === 'walmart.com' && url.pathname.match(/^\/ip\/(?:[^/]+\/)?(\d{5,})(?:\/|$)/)?.[1];
  return itemId ? { retailer: 'walmart', productId: itemId } : null;
}

function unitsOfToken([, word = 'amazon', id, bareId, url]: RegExpMatchArray): BlogBodyUnit[] {
  if (url) return [{ type: 'embed', url }];
  const retailer = word.toLowerCase();
  const asin = normalizeAsin(id ?? bareId);
  if (retailer === 'amazon' && asin) return [productUnit({ retailer, productId: asin })];
  return retailer === 'walmart' && id && id.length <= 40 ? [productUnit({ retailer, productId: id })] : [];
}

/** Whether product cards have to wait until after the next block, since this one belongs to it. */
function holdsWidgets(block: string, next: string | undefined): boolean {
  const text = block.trim();
  if (HEADING.test(text) || LONE_IMAGE.test(text)) return true;
  return LIST_ITEM.test(text) && next !== undefined && (LIST_ITEM.test(next.trim()) || /^\s/.test(next));
}

const linkedProducts = (block: string) =>
  [...block.matchAll(LINK)].flatMap(([, isImage, target = '']) => (!isImage && productFromUrl(target)) || []);

function injectLinkedProductWidgets(units: BlogBodyUnit[]): BlogBodyUnit[] {
  const seen = new Set(units.filter((unit) => unit.type === 'product').map(productKey));
  return units.flatMap((unit) => {
    if (unit.type !== 'markdown' || !unit.content.trim()) return [unit];
    const result: BlogBodyUnit[] = [];
    const pending: BlogProductUnit[] = [];
    let gathered = '';
    // Blocks and the blank lines between them, in turn.
    const pieces = unit.content.split(/(\n[ \t]*\n+)/);
    for (let index = 0; index < pieces.length; index += 2) {
      const block = pieces[index] ?? '';
      gathered += block + (pieces[index + 1] ?? '');
      for (const product of linkedProducts(block)) {
        if (!seen.has(productKey(product))) pending.push(productUnit(product));
        seen.add(productKey(product));
      }
      if (pending.length === 0 || holdsWidgets(block, pieces[index + 2])) continue;
      result.push(...textUnits(gathered), ...pending.splice(0));
      gathered = '';
    }
    return [...result, ...textUnits(gathered), ...pending];
  });
}

/** The converter breaks lines in a token and makes links of the addresses in it. */
const normalizeTokens = (markdown: string) =>
  markdown.replace(/\{\{[\s\S]*?\}\}/g, (token) =>
    token.replace(/\s+/g, ' ').replace(/\[[^\]]*\]\(([^)]*)\)/g, '$1'),
  );

/** Never empty: a body without content is one blank text. */
export function parseBlogContentWithProductWidgets(
  markdown: string,
  options: { linkedProducts?: boolean } = {},
): BlogBodyUnit[] {
  const text = normalizeTokens(markdown);
  const units: BlogBodyUnit[] = [];
  let position = 0;
  for (const token of text.matchAll(TOKEN)) {
    units.push(...textUnits(text.slice(position, token.index)), ...unitsOfToken(token));
    position = token.index + token[0].length;
  }
  const rest = text.slice(position);
  if (rest.trim() || units.length === 0) units.push({ type: 'markdown', content: rest });
  return options.linkedProducts ? injectLinkedProductWidgets(units) : units;
}
