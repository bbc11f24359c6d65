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
    brand('Ondine & Fig', '#F59E0B'),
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
    brand('Playnook', '#0EA5E9'),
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

export const brandsFor = (category: string): Brand[] => brandsByCategory[category] ?? generalBrands;

export const allBrands: Brand[] = [
  ...new Map(
    [...Object.values(brandsByCategory).flat(), ...generalBrands].map((entry) => [entry.name, entry]),
  ).values(),
];
