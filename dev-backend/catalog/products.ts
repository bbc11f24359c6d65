import { readFileSync } from 'node:fs';
import path from 'node:path';

/** One line of `seed/products.txt` with the shelf it stands on. */
export interface Product {
  category: string;
  aisle: string;
  subcategory: string;
  picture: string;
  /** Usual price in the US. */
  price: number;
  name: string;
  details: string;
}

export const products: Product[] = readProducts();

function readProducts(): Product[] {
  const found: Product[] = [];
  let shelf = ['', '', ''];
  const text = readFileSync(path.join(__dirname, '../seed/products.txt'), 'utf8');
  for (const line of text.split('\n')) {
    if (!line.trim() || line.startsWith('#')) continue;
    if (line.includes(' > ')) {
      shelf = line.split(' > ').map((name) => name.trim());
      continue;
    }
    const [, picture = '', price = '', name = '', details = ''] =
      line.match(/^(\w+) (\d+) (.+?)(?: \| (.+))?$/) ?? [];
    if (!name) throw new Error(`products.txt cannot be read at "${line}"`);
    const [category = '', aisle = '', subcategory = ''] = shelf;
    found.push({ category, aisle, subcategory, picture, price: Number(price), name, details });
  }
  return found;
}

/** "Skin Care & Masks" as the catalog writes it in addresses: "skin-care-and-masks". */
export const slugOf = (name: string): string =>
  name
    .toLowerCase()
    .replace(/&/g, 'and')
    .replace(/,/g, '')
    .replace(/[\s/]+/g, '-');
