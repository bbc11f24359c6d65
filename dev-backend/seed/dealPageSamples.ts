export interface DealPageSample {
  asin: string;
  title: string;
  drawing: string;
  category: string;
  price: number;
  pictures: number;
  code?: string;
  /** Makes the code one that was entered by hand, and last verified this long ago. */
  verifiedHoursAgo?: number;
  /** Keys of colours; each comes in every size. */
  colors?: string[];
  sizes?: string[];
}

/** Amazon deals of the United States that show the deal page's special cases, each at `/deal/ASIN`. */
export const dealPageSamples: DealPageSample[] = [
  {
    asin: 'B0CODE1HR0',
    title: 'Hollowbrook Stoneware Mug, 14 oz',
    drawing: 'mug',
    category: 'Home & Kitchen',
    price: 9.5,
    pictures: 3,
    code: 'MUGLIFE',
    verifiedHoursAgo: 1,
  },
  {
    asin: 'B0CODE3HR0',
    title: 'Hollowbrook Soy Candle, Cedar',
    drawing: 'candle',
    category: 'Home & Kitchen',
    price: 12,
    pictures: 3,
    code: 'CEDARGLOW25',
    verifiedHoursAgo: 3,
  },
  {
    asin: 'B0ONEPIC00',
    title: 'Hollowbrook Reading Lamp',
    drawing: 'lamp',
    category: 'Home & Kitchen',
    price: 24.99,
    pictures: 1,
  },
  {
    asin: 'B0NOPIC000',
    title: 'Hollowbrook Linen Tea Towels',
    drawing: 'mug',
    category: 'Home & Kitchen',
    price: 14.49,
    pictures: 0,
  },
  {
    asin: 'B0HOODIE00',
    title: 'Ardisse Everyday Fleece Hoodie',
    drawing: 'hoodie',
    category: 'Clothing, Shoes & Jewelry',
    price: 27,
    pictures: 3,
    code: 'COZY40',
    colors: ['ocean', 'sage', 'coral'],
    sizes: ['M', 'L', 'S', 'XL'],
  },
];
