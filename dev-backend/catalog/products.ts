import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { Market } from '@korvanta/marketplace';

/** One line of `seed/products.txt` with the shelf it stands on. */
export interface Product {
  category: string;
  aisle: string;
  subcategory: string;
  kind?: string;
  picture: string;
  /** Usual price in the US. */
  price: number;
  name: string;
  details: string;
  germanName: string;
}

const germanNames = readGermanNames();

export const products: Product[] = readProducts();

/** The name of a product, an aisle or a collection as the market's shop writes it. */
export const nameIn = (market: Market, name: string): string =>
  (market === 'DE' && germanNames.get(name.replace(/\s+/g, ' '))) || name;

function readSeed(name: string): string {
  return readFileSync(path.join(__dirname, '../seed', name), 'utf8');
}

function readGermanNames(): Map<string, string> {
  const lines = readSeed('products.de.txt').split('\n');
  return new Map(lines.map((line) => line.split(' = ') as [string, string]));
}

function readProducts(): Product[] {
  const found: Product[] = [];
  let shelf = ['', '', ''];
  for (const line of readSeed('products.txt').split('\n')) {
    if (!line.trim() || line.startsWith('#')) continue;
    if (line.includes(' > ')) {
      shelf = line.split(' > ').map((name) => name.trim());
      continue;
    }
    const [, picture = '', price = '', name = '', details = ''] =
      line.match(/^(\w+) (\d+) (.+?)(?: \| (.+))?$/) ?? [];
    if (!name) throw new Error(`products.txt cannot be read at "${line}"`);
    const [category = '', aisle = '', subcategory = '', kind] = shelf;
    found.push({
      category,
      aisle,
      subcategory,
      kind,
      picture,
      price: Number(price),
      name,
      details,
      germanName: germanNames.get(name) ?? name,
    });
  }
  return found;
}

/** Pictures of things that are bought for what is in them: they come in no choice of colours. */
const COLORLESS =
  /^(snackbag|almonds|honey|sponge|detergent|chocolate|box|coffeebag|can|oil|petfood|pills|bottle|jar|tube|serum|palette|perfume|spray|book|boardgame|blocks|pen|bulb|plant|guitar|candle|necklace|ring)$/;

export const comesInColors = ({ picture }: Product): boolean => !COLORLESS.test(picture);

/** "Skin Care & Masks" as the catalog writes it in addresses: "skin-care-and-masks". */
export const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/&/g, 'and')
    .replace(/,/g, '')
    .replace(/[\s/]+/g, '-');
