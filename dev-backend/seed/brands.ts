import { slugOf } from '../catalog/products';

export interface Brand {
  name: string;
  slug: string;
  color: string;
  /** A brand that shoppers know; its deals carry the name-brand mark. */
  known: boolean;
}

const brand = (name: string, color: string, known = false): Brand => ({
  name,
  slug: slugOf(name),
  color,
  known,
});

/** Invented makers, by the retailer's category; a category without its own list takes the general one. */
const brandsByCategory: Record<string, Brand[]> = {
  Electronics: [
    brand('Velmora', '#4E54C8', true),
    brand('Tarnwick', '#0F766E', true),
    brand('Oskelle', '#DC2626', true),
    brand('Zephinor', '#7C3AED'),
    brand('Quillon Audio', '#1D4ED8'),
  ],
  'Home & Kitchen': [
    brand('Hollowbrook', '#B45309', true),
    brand('Marrowby', '#0E7490', true),
    brand('Pennifold', '#BE185D'),
    brand('Copperlane Kitchen', '#EA580C'),
  ],
  'Health & Household': [
    brand('Brisklin', '#0891B2', true),
    brand('Wellandra', '#059669', true),
    brand('Puremont Labs', '#7C3AED'),
  ],
  'Beauty & Personal Care': [
    brand('Lumaveil', '#DB2777', true),
    brand('Sorrelle', '#C026D3', true),
    brand('Ondine & Fig', '#F59E0B', true),
  ],
  'Grocery & Gourmet Food': [
    brand('Tillowmill', '#CA8A04', true),
    brand('Bramblecote', '#DC4336', true),
    brand('Sunny Orchard Co', '#65A30D'),
  ],
  'Clothing, Shoes & Jewelry': [
    brand('Fennhollow', '#334155', true),
    brand('Ardisse', '#BE123C', true),
    brand('Strideloom', '#2563EB', true),
    brand('Miravelle', '#A16207'),
  ],
  'Toys & Games': [
    brand('Bumblewick', '#F59E0B', true),
    brand('Tinkerfen', '#BF5AE0', true),
    brand('Playnook', '#0EA5E9', true),
  ],
  'Sports & Outdoors': [
    brand('Kestrelby', '#00B09B', true),
    brand('Ridgemarrow', '#166534', true),
    brand('Strideloom', '#2563EB', true),
  ],
  'Pet Supplies': [brand('Waggerly', '#B45309', true), brand('Purrwick', '#7C3AED')],
  'Baby Products': [brand('Littlefawn', '#F472B6', true), brand('Dovecradle', '#38BDF8')],
};

const generalBrands: Brand[] = [
  brand('Stellwright', '#F97316', true),
  brand('Norrengate', '#475569'),
  brand('Corvane', '#0F766E'),
];

interface OuterBrand extends Brand {
  /** A brand without a category sells everything. */
  category?: string;
  dealCount: number;
}

const OUTER_COLORS = ['#0F766E', '#B45309', '#4E54C8', '#BE185D', '#166534', '#0E7490', '#7C3AED'];

const outer = (category: string | undefined, dealCount: number, names: string, known = false): OuterBrand[] =>
  names.split(', ').map((name) => ({
    ...brand(name, OUTER_COLORS[name.length % OUTER_COLORS.length] as string, known),
    category,
    dealCount,
  }));

/** Makers that fill the alphabet, but for the X. Their deals stand in no feed. */
export const outerBrands: OuterBrand[] = [
  ...outer(undefined, 1200, 'Everwick Basics'),
  // With those above, two pages of name brands, and a third whose brands have too few deals for a shelf.
  ...outer('Electronics', 7, 'Auralith, Cindervolt, Galvanor, Halcyra, Ionwick, Jovexa, Nimbrel', true),
  ...outer('Electronics', 7, 'Ultravane', true),
  ...outer('Electronics', 2, 'Dynafen, Emberlink, Yarrowave', true),
  ...outer('Electronics', 3, '4Quill, 9Volta, Glimmertek, Hexalune, Pixelmoor'),
  ...outer('Home & Kitchen', 4, 'Alderhearth, Birchmoor, Cobblepot Home, Dunwillow, Elmsby, Gablewood'),
  ...outer('Home & Kitchen', 3, 'Hearthling, Inglemere, Kettlefen, Larchmont Lane, Ovenbird Co, Éclairette'),
  ...outer('Beauty & Personal Care', 4, 'Amberlune, Dewberry Skin, Florisse, Irisade, Jasmera, Nectarelle'),
  ...outer('Beauty & Personal Care', 2, 'Opaline Row, Rosavere, Vervelle, Ylanga, Ámbara, &Bloom'),
  ...outer('Health & Household', 3, 'Airwell Home, Clearbrook, Evermint, Freshwold, Kindleaf, Nurtura Labs'),
  ...outer('Grocery & Gourmet Food', 3, 'Acornvale, Crumbwell, Figwick Farms, Goldenfurrow, Honeyloft'),
  ...outer('Grocery & Gourmet Food', 2, 'Juniper Ladle, Oatwhistle, Quincefield, Umami Yard, 3 Little Mills'),
  ...outer('Clothing, Shoes & Jewelry', 5, 'Ashgrove Atelier, Corduvane, Denimoor, Ivorra, Loomhaven'),
  ...outer('Clothing, Shoes & Jewelry', 3, 'Northwold, Seamwright, Twillery, Velvetine Row, Zinnia Thread'),
  ...outer('Toys & Games', 3, 'Dizzlebop, Gigglefort, Jumblekin, Kitewhirl, Marblemoss, Yoyoville'),
  ...outer('Sports & Outdoors', 4, 'Cragwell, Fellrunner Gear, Ironfen, Riverhaul, Upridge, +Summitry'),
  ...outer('Pet Supplies', 2, 'Barkhollow, Mewlington, Nuzzlewick, Tailfeather Co, Whiskerby'),
  ...outer('Baby Products', 1, 'Lullawick, Rattleberry, Snugglefen, Wrenlet'),
];

export const brandsFor = (category: string): Brand[] => brandsByCategory[category] ?? generalBrands;

export const allBrands: Brand[] = [
  ...new Map(
    [...Object.values(brandsByCategory).flat(), ...generalBrands, ...outerBrands].map((entry) => [
      entry.name,
      entry,
    ]),
  ).values(),
];
