/*
 * Checks the list builders on small inputs with known answers. The index is read back as one line
 * of text per case, which pins down order, ranks and dropped rows at once, and the category pages
 * are checked by the key and size of each shelf.
 */
import { type BrandIndexInputs, buildBrandIndex, distinctBrands } from './all-brands/brandIndex';
import { readNameBrandPage, shelvesOf } from './category/nameBrandPages';

describe('the index', () => {
  // 'acme' comes first and wins over 'ACME', so the 99 deals are lost and the brand counts as
  // having none.
  const brands = distinctBrands([
    { brand_name: 'Éclair', deals_count: 5 },
    { brand_name: 'Zed', slug: 'zed', deals_count: 9 },
    { brand_name: 'acme' },
    { brand_name: 'ACME', deals_count: 99 },
    { brand_name: '3Mills', deals_count: 5 },
  ]);
  const index = (inputs: Partial<BrandIndexInputs>) =>
    buildBrandIndex({ tab: 'alpha', brands, followed: [], ...inputs });
  // In turn: found by slug despite another name, found by trimmed name and so a repeat of Zed,
  // made up because no brand matches, and dropped for want of a name.
  const followed = [
    { type: 'brand', slug: 'zed', name: 'Renamed' },
    { type: 'brand', slug: 'zed-2', name: ' ZED ' },
    { type: 'brand', slug: 'gone', name: ' Gone ' },
    { type: 'brand', slug: 'nameless' },
  ];

  test.each<[Partial<BrandIndexInputs>, string]>([
    [{}, 'A acme Z Zed # 3Mills Éclair'],
    [{ tab: 'popular' }, '1Zed 2Éclair 33Mills 4acme'],
    [{ tab: 'following', followed }, 'Zed Gone'],
    [{ tab: 'popular', results: [{ brand_name: 'Found' }] }, 'Found'],
  ])('case %#', (inputs, rows) => {
    const { items } = index(inputs);
    // A rank stands directly before its name, so '33Mills' is 3Mills in third place.
    const texts = items.map((item) =>
      'letter' in item ? item.letter : `${item.rank ?? ''}${item.brand.brand_name}`,
    );
    expect(texts.join(' ')).toBe(rows);
  });

  // A and Z each have a header and one brand, 38 + 68 = 106, so Z begins at 106 and # at 212.
  test('knows where each letter begins', () =>
    expect(Object.fromEntries(index({}).letterOffsets)).toEqual({ A: 0, Z: 106, '#': 212 }));
});

test('a category shows its first top picks, and once each brand that has enough deals', () => {
  const deals = (count: number) => Array.from({ length: count }, (_, place) => ({ asin: `B${place}` }));
  // Nine top picks are cut to 5. Thin goes with 4 deals, while Featured stays with 1. Bare has no
  // name of its own and takes its key; the second page's Bare adds no second shelf. Late passes
  // with exactly 5, and the number and the null give no shelf.
  const pages = [
    {
      top: { deals: deals(9) },
      thin: { name: 'Thin', deals: deals(4) },
      featured: { name: 'Featured', featured: true, deals: deals(1) },
      Bare: deals(12),
      total: 3,
      nothing: null,
    },
    { top: deals(1), again: { name: 'Bare', deals: deals(6) }, late: { name: 'Late', deals: deals(5) } },
  ];
  expect(
    shelvesOf(pages.map(readNameBrandPage)).map(({ key, deals: own }) => `${key} ${own.length}`),
  ).toEqual(['top-picks 5', 'brand-Featured 1', 'brand-Bare 5', 'brand-Late 5']);
});

test("another retailer's product among a category's keeps its retailer", () => {
  // The item has no asin, so its product_id is expected to fill that place.
  const [best] = readNameBrandPage({
    top: [{ product_id: '7', platform: 'bestbuy', deal_hash: 'bestbuy:7' }],
  }).topPicks;
  expect(best).toMatchObject({ platform: 'bestbuy', asin: '7' });
});
