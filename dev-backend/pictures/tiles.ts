/*
 * Answers a picture path with an SVG string, whatever the path says. The path is reduced to a key
 * and its folder, which pass through a fixed series of checks, from exact keys to looser patterns,
 * and the first that fits decides the picture. Product drawings come from drawProduct and are
 * either returned bare or nested in cards, banners and scenes by rewriting their size attributes.
 * Colours are mostly chosen by hashing the key, so that one key keeps one look, and a tile with
 * the key's words is the last resort.
 */
import type { Market } from '@korvanta/marketplace';

import { ARTWORK_KEYS } from './artworkKeys';
import { drawBrand } from './brand';
import { drawGuidePicture } from './guide';
import { disc, GOLD, INK, line, mix, oval, repeat, shape, turn, words } from './paint';
import { lookOf } from './person';
import { drawProduct } from './product';
import { drawingOfShelf } from './shelves';
import { drawingsAbout } from './subjects';
import { nameIn, products, slugOf } from '../catalog/products';
import { hashOf } from '../catalog/random';
import { colors } from '../seed/colors';

const ORANGE = '#ff6523';

/**
 * The viewBox keeps the drawing's own units while the stated size is double: 276 by 504 is given
 * out as 552 by 1008.
 */
const svg = (content: string, width = 400, height = 400) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}">${content}</svg>`;

/**
 * The id is fixed, so a picture can hold one such gradient, and its ground must be filled with
 * url(#back).
 */
const gradient = (from: string, to: string) =>
  `<defs><linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

const confetti = () =>
  repeat(90, (i) => {
    // One hash supplies place, tilt and width, so the pattern does not depend on a random source.
    // A hash of 170123 gives x 123, y 25, a tilt of 23 degrees and a width of 10.
    const at = hashOf(`confetti ${i}`);
    const x = at % 400;
    const y = Math.floor(at / 400) % 400;
    const tint = [GOLD, '#f6d27a', '#fff1c2', '#e8b84a'][i % 4] as string;
    return turn(
      at % 180,
      `<rect x="${x}" y="${y}" width="${5 + (at % 6)}" height="12" rx="2" fill="${tint}"/>`,
      x,
      y,
    );
  });

const star = (color: string) =>
  shape('M200 70l40 84 92 12-68 64 18 92-82-46-82 46 18-92-68-64 92-12Z', color) +
  shape('M200 70l40 84 92 12-132 40Z', '#fff', 'opacity=".25"');

/** Pieces of artwork that the app lays on its own surfaces: drawn without a ground. */
const ARTWORK: [RegExp, (key: string) => string][] = [
  [/confetti/i, confetti],
  [
    /shoppingPreferencesHeart/,
    () =>
      shape(
        'M200 335C20 220 55 75 138 75c32 0 52 20 62 42 10-22 30-42 62-42 83 0 118 145-62 260Z',
        '#F43F5E',
      ),
  ],
  [
    /shoppingPreferencesBag/,
    () =>
      line('M148 160v-40a52 52 0 0 1 104 0v40', '#C2410C', 20) +
      shape('M92 140h216l20 170q2 30-28 30H100q-30 0-28-30Z', ORANGE) +
      line('M152 230c22 44 74 44 96 0', '#fff', 18),
  ],
  [
    /shoppingPreferencesSliders/,
    () =>
      line('M80 110h240M80 200h240M80 290h240', '#93C5FD', 22) +
      shape(
        [
          [150, 110],
          [260, 200],
          [180, 290],
        ]
          .map(([x, y]) => `M${x} ${y}m-34 0a34 34 0 1 0 68 0a34 34 0 1 0-68 0`)
          .join(''),
        '#2563EB',
      ),
  ],
  // Both a pill's icon and, cut to its middle, a tall card that carries its own name.
  [
    /top50_promo_codes-icon/,
    () => `<g transform="translate(46 46) scale(.77)">${star(GOLD)}</g>` + words('Top 50', 200, 214, 32, INK),
  ],
  [/rate|star(?!t)/i, () => star(GOLD)],
  [
    /trophy/i,
    () =>
      shape('M120 84h160v70c0 60-36 98-80 98s-80-38-80-98Z', GOLD) +
      line('M120 106H82c0 60 20 84 50 88M280 106h38c0 60-20 84-50 88', GOLD, 14) +
      shape('M186 248h28l12 52h-52Z', GOLD) +
      `<rect x="142" y="296" width="116" height="28" rx="8" fill="${INK}"/>`,
  ],
];

/** Words of keys that no shelf is called by. */
const STANDS_FOR: Record<string, string> = {
  tech: 'laptop',
  top: 'headphones',
  ending: 'smartwatch',
  under: 'snackbag',
  date: 'candle',
  fitness: 'dumbbell',
  beauty: 'lipstick',
  household: 'spray',
  toys: 'teddy',
  sports: 'ball',
  snacks: 'chocolate',
  cozy: 'armchair',
  work: 'officechair',
  steals: 'watch',
  clothing: 'hoodie',
  fashion: 'dress',
  winter: 'hoodie',
  gifts: 'giftcard',
  giveaway: 'giftcard',
  retailers: 'box',
  fresh: 'yogamat',
  households: 'spray',
  television: 'television',
  televisions: 'television',
  camera: 'camera',
  home: 'lamp',
  baby: 'babybottle',
  pet: 'petbed',
  office: 'notebook',
  tools: 'drill',
  food: 'snackbag',
  grocery: 'coffeebag',
  tidy: 'vacuum',
  wellness: 'pills',
  invite: 'mug',
  pets: 'petbed',
  health: 'pills',
  generic: 'mug',
  half: 'watch',
  top50: 'ticket',
  only: 'ticket',
  how: 'ticket',
  draw: 'giftcard',
  gift: 'giftcard',
  nora: 'candle',
  theo: 'toolbox',
  harlid: 'pan',
};

/** A product that stands for an aisle, a subcategory or a word of the key. */
function productFor(key: string): string | null {
  // Splits camel case and underscores into hyphens first, so that "homeAudio_gear" can be searched
  // word by word.
  const slug = slugOf(key.replace(/([a-z])([A-Z])/g, '$1-$2').replace(/_/g, '-'));
  const names = ['subcategory', 'aisle', 'category', 'picture'] as const;
  // An exact match on subcategory beats one on aisle, whichever product comes first, because the
  // fields form the outer loop. Only then do single words count, within categories and afterwards
  // within names; words of three letters or fewer are skipped, as they would turn up inside
  // unrelated ones.
  const found =
    names.flatMap((name) => products.filter((product) => slugOf(product[name]) === slug))[0] ??
    products.find((product) =>
      slug.split('-').some((word) => word.length > 3 && slugOf(product.category).includes(word)),
    ) ??
    products.find((product) =>
      slug.split('-').some((word) => word.length > 3 && slugOf(product.name).includes(word)),
    );
  // A listed word overrules even an exact product match, and the first listed word in the slug
  // wins: "winter-gifts" gives hoodie, not giftcard.
  const picture = slug.split('-').flatMap((word) => STANDS_FOR[word] ?? [])[0] ?? found?.picture;
  return drawBare(picture, slug);
}

/** A drawing without a ground, in the colour that goes with the key. */
function drawBare(picture: string | undefined, key: string): string | null {
  const color = colors[hashOf(key) % colors.length];
  // The closing 0 asks for the view without a ground. The result is also null when drawProduct
  // knows no such picture, which lets callers fall back to a label.
  return picture ? drawProduct(`${picture}-${color?.key}-korvanta-0`) : null;
}

/** The profile's banners have their words in the picture. */
const BANNERS: Record<string, { en: string; es: string; de: string; motif: string; color: string }> = {
  profileInvite: {
    en: 'Invite a friend',
    es: 'Invita a un amigo',
    de: 'Freunde einladen',
    motif: 'giveaway',
    color: ORANGE,
  },
  profileRate: {
    en: 'Rate Korvanta',
    es: 'Valora Korvanta',
    de: 'Korvanta bewerten',
    motif: 'phone',
    color: '#7C3AED',
  },
};

/** Whatever the app asks for under a key gets a picture; where nothing fits, a coloured tile with its name. */
export function drawTile(path: string, language: 'en' | 'es' | 'de' = 'en'): string {
  // Drops empty parts, "public" and width settings: "/public/covers/w=640/burger" leaves the
  // folder "covers" and the key "burger". An empty path ends up with the key "media".
  const parts = path.split('/').filter((part) => part && part !== 'public' && !part.startsWith('w='));
  const key = parts.at(-1) ?? 'media';
  const folder = parts.at(-2) ?? '';
  const artworkKey = ARTWORK_KEYS.get(key);
  const banner = BANNERS[key];
  // Banners come before the artwork patterns, since "profileRate" would otherwise match the one
  // for "rate" and could become a star.
  if (banner) return drawBanner(banner[language], banner.motif, banner.color);
  if (folder === 'giveaway' && key === 'poster') return drawPoster();
  const shop = /^blogIcon(Amazon|Kroger)$/.exec(key)?.[1];
  if (shop) return drawInitial(shop);
  if (artworkKey) return drawBare(drawingOfShelf(artworkKey), artworkKey) ?? drawLabel(artworkKey);
  const guide = drawGuidePicture(key, language);
  if (guide) return guide;
  const brand = drawBrand(key) ?? drawBrand(folder);
  if (brand) return brand;
  // Either the key or the folder may match, and the first row of the list wins.
  const artwork = ARTWORK.find(([pattern]) => pattern.test(key) || pattern.test(folder));
  if (artwork) return svg(artwork[1](path));
  // Slicing removes the 12 characters of "promo_codes_" and the 5 of "-icon", so
  // "promo_codes_food-icon" yields "food". Keys that go on with "only" are left to the product
  // search below, where that word stands for a ticket.
  if (/^promo_codes_(?!only).+-icon$/.test(key))
    return drawPromoCard(key.slice(12, -5), folder.endsWith('-de') ? 'DE' : 'US');
  if (folder === 'people') return drawPerson(key);
  // Shown whole, in a square and in a wide frame: a ground of its own would leave bands in one of them.
  if (folder === 'events') return drawBare(drawingsAbout(key)[0] ?? 'ticket', key) ?? drawLabel(key);
  if (folder === 'seasonal' || folder === 'covers') return drawScene(key, folder === 'seasonal');
  // Keys starting with "dynamicguide" skip the product search, so they show their words instead of
  // a loosely related product.
  const product = /^dynamicguide/.test(key) ? null : productFor(key.replace(/-icon$/, ''));
  return product ?? drawLabel(key);
}

/** The tall card of a category of promo codes, which carries its own name. */
function drawPromoCard(category: string, market: Market): string {
  const name = nameIn(market, category.charAt(0).toUpperCase() + category.slice(1));
  const base = colors[hashOf(category) % colors.length]?.hex ?? ORANGE;
  // Depends on the exact size text written by drawProduct. Without a match the picture would keep
  // its 800 units and overflow the card.
  const product = productFor(category)?.replace(
    'width="800" height="800"',
    'x="0" y="170" width="276" height="276"',
  );
  // The type shrinks for long names: up to 9 letters stay at 44, while 12 letters give 420 / 12 =
  // 35.
  return svg(
    `<rect width="276" height="504" fill="${mix(base, 0.72)}"/>` +
      words(name, 138, 96, Math.min(44, 420 / name.length), INK) +
      (product ?? ''),
    276,
    504,
  );
}

/** A wide card of the profile tab. */
function drawBanner(title: string, motif: string, base: string): string {
  // The motif is looked up like any key: "giveaway" leads to a giftcard through the word list. The
  // product's colour comes from the motif, not from the banner's base.
  const product = productFor(motif)?.replace(
    'width="800" height="800"',
    'x="870" y="30" width="420" height="420"',
  );
  return svg(
    `<rect width="1340" height="479" fill="${mix(base, 0.72)}"/>` +
      words(title, 460, 270, Math.min(92, 1360 / title.length), INK) +
      (product ?? ''),
    1340,
    479,
  );
}

/** The giveaway's prize, as wide as the cards that show it. */
function drawPoster(): string {
  // The prize is larger than the frame: it runs from y -100 to 560 in a height of 540, so its top
  // and bottom margins are cropped.
  const prize = drawProduct('giftcard-mustard-korvanta-0')?.replace(
    'width="800" height="800"',
    'x="150" y="-100" width="660" height="660"',
  );
  return svg(prize ?? '', 960, 540);
}

/** Stands in for a shop's logo. */
function drawInitial(shop: string): string {
  return svg(disc(200, 200, 200, INK) + words(shop.charAt(0), 200, 280, 230, '#fff'));
}

function drawLabel(key: string): string {
  const base = colors[hashOf(key) % colors.length]?.hex ?? ORANGE;
  const label = key
    .replace(/^dynamicguide/, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/[-_]+/g, ' ')
    .slice(0, 40);
  // Breaks at spaces into lines of at most 14 characters and cuts a longer word. "Summer Deals
  // now" becomes "Summer Deals" and "now". An empty label matches nothing, hence the fallback to a
  // single line.
  const lines = label.match(/.{1,14}(?:\s|$)|.{1,14}/g) ?? [label];
  // Lines are spread evenly about y 212, 46 apart: two lines land at 189 and 235.
  return svg(
    gradient(mix(base, -0.15), mix(base, -0.45)) +
      '<rect width="400" height="400" fill="url(#back)"/>' +
      disc(330, 70, 110, '#fff', 'opacity=".12"') +
      disc(60, 350, 90, '#fff', 'opacity=".1"') +
      lines
        .map((text, index) =>
          words(text.trim(), 200, 212 + (index - (lines.length - 1) / 2) * 46, 36, '#fff'),
        )
        .join(''),
  );
}

function drawPerson(key: string): string {
  const { skin, hair, shirt, hasLongHair } = lookOf(key);
  // Painted from back to front: the hair's oval is larger than the face, so it remains visible as
  // a rim, and the fringe has to follow the face to lie on the forehead.
  return svg(
    gradient(mix(shirt, 0.75), mix(shirt, 0.45)) +
      '<rect width="400" height="400" fill="url(#back)"/>' +
      shape('M70 400c0-90 60-120 130-120s130 30 130 120Z', shirt) +
      oval(200, 152, 92, 96, hair) +
      (hasLongHair ? shape('M108 150h184v110c-20 20-30 10-40 0H148c-10 10-20 20-40 0Z', hair) : '') +
      `<rect x="172" y="226" width="56" height="70" rx="26" fill="${mix(skin, -0.12)}"/>` +
      oval(200, 178, 72, 82, skin) +
      shape('M128 160c10-60 134-60 144 0-40-2-60-24-74-36-14 18-40 34-70 36Z', hair) +
      disc(174, 182, 7, INK) +
      disc(226, 182, 7, INK) +
      line('M176 218c12 14 36 14 48 0', INK, 6),
  );
}

/** Products on a coloured ground: card artwork (its title is laid over it by the app) and article covers. */
function drawScene(key: string, upright: boolean): string {
  const at = hashOf(key);
  const base = colors[at % colors.length]?.hex ?? ORANGE;
  // The giveaway's default poster stands in a card of 16:9, articles in wider ones.
  const [width, height] = upright ? [600, 760] : [840, key === 'giveaway' ? 472.5 : 441];
  const inner = (index: number) => {
    // Places without a subject drawing take products 37 apart in the catalogue, starting from the
    // key's hash, so a cover keeps its choice while the catalogue stays the same.
    const picture = drawingsAbout(key)[index] ?? products[(at + index * 37) % products.length]?.picture;
    const color = colors[(at + index * 5) % colors.length];
    // Gives each nested picture its own ids, turning "lit" into "p0lit" or "p1lit" in definitions
    // and references alike. With shared ids, all three would take their gradients from the first
    // one. An unknown drawing becomes an empty string and leaves a gap.
    return (drawProduct(`${picture}-${color?.key}-korvanta-0`) ?? '').replace(
      /id="|url\(#/g,
      (part) => `${part}p${index}`,
    );
  };
  const place = (index: number, x: number, y: number, size: number) =>
    inner(index).replace('width="800" height="800"', `x="${x}" y="${y}" width="${size}" height="${size}"`);
  // Picture 0 is placed last because it overlaps both neighbours and must stand in front. In the
  // upright card it ends exactly at the lower edge, 380 + 380 = 760.
  return svg(
    gradient(mix(base, -0.1), mix(base, -0.5)) +
      `<rect width="${width}" height="${height}" fill="url(#back)"/>` +
      disc(width * 0.8, height * 0.2, width * 0.3, '#fff', 'opacity=".08"') +
      disc(width * 0.1, height * 0.9, width * 0.35, '#fff', 'opacity=".07"') +
      (upright
        ? place(1, 20, 250, 290) + place(2, 290, 230, 300) + place(0, 110, 380, 380)
        : place(1, 80, 85, 280) + place(2, 490, 85, 280) + place(0, 260, 85, 340)),
    width,
    height,
  );
}
