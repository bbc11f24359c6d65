/*
 * Picks the name of a drawing for a shelf key. The key is turned into a slug, the pattern list is
 * tried first, and the catalogue's products are consulted only when no pattern matches. The result
 * is a drawing kind that drawTile hands on to be painted.
 */
import { products, slugOf } from '../catalog/products';

/** Drawings for shelves that the shop does not stock, or whose first product would mislead. */
const SHELVES: [slug: RegExp, drawing: string][] = [
  [/^(beauty|makeup-sets)$/, 'lipstick'],
  [/^(sports|.*fan-shop|sports-equipment|other-sports|sports-and-outdoor-play)$/, 'ball'],
  [/^(tech|computers-and-tablets|laptop-accessories)$/, 'laptop'],
  [/^(toys|plush-.*|novelty-and-gag-toys)$/, 'teddy'],
  [/^snacks$|chocolate-candy|candy-and-chocolate/, 'chocolate'],
  [/^(fashion|dress-up-.*)$/, 'dress'],
  [/^(household|housekeeping)$/, 'spray'],
  [/^clothing$/, 'hoodie'],
  [/^accessories$/, 'sunglasses'],
  [/^(personal-care|.*nail-care|skin-care-tools)$/, 'tube'],
  [/^(tools-and-accessories|salon-and-spa-equipment|styling-tools.*)$/, 'hairdryer'],
  [/^hair-(masks|treatment.*|loss.*|coloring.*)$|^styling-products$/, 'bottle'],
  [/^(eyes|makeup-palettes)$/, 'palette'],
  [/^sports-medicine$|massage/, 'massager'],
  [/^sports-and-outdoor-recreation-accessories$|^sports-water-bottle/, 'flask'],
  [/^(fitness|exercise|cardio)-/, 'dumbbell'],
  [/^(cell-phones-and-accessories|phones|(basic-|flip-)?cases|case-and-cover-bundles)$/, 'phone'],
  [/^(accessories-and-supplies|adapters)$/, 'charger'],
  [/^(gps-and-navigation|mounts|auto(mobile)?-accessories)$/, 'phonemount'],
  [/^(camera-|film-photography)/, 'camera'],
  [/^(televisions?-|monitors$|satellite-television)/, 'television'],
  [/^headphones-/, 'headphones'],
  [/amplifiers|stereo/, 'receiver'],
  [/^home-(audio|theater)/, 'loudspeakers'],
  [/^smartwatch-/, 'smartwatch'],
  [/^tablet-/, 'tablet'],
  [/puzzle|^(dice|tile|travel|floor)-games$/, 'boardgame'],
  [/^(stacking-|magnetic-building)/, 'blocks'],
  [/^remote-and-app/, 'toycar'],
  [/^(food-and-beverage|snack)-gifts$/, 'chocolate'],
  [/^coffee-/, 'coffeebag'],
  [/^(bottled-beverages|dairy-drinks)/, 'can'],
  [/^(breads-and-bakery|cakes|desserts|pastries-and-bakery)$/, 'brownie'],
  [/live-indoor-plants/, 'plant'],
  [/^(gifts|party-supplies)$/, 'giftcard'],
];

/** What a shelf's tile shows; nothing where no drawing fits, since a name is better than a wrong thing. */
export function drawingOfShelf(key: string): string | undefined {
  // The patterns are lower case, hyphenated and without a case-insensitive flag, so they are
  // tested on the slug, not the raw key.
  const slug = slugOf(key);
  // The first matching row wins, so order matters where patterns overlap: "headphones-stereo"
  // gives headphones, since that row stands above the one for stereo. Otherwise the first product
  // whose subcategory, aisle or category has the same slug lends its picture, and undefined is
  // returned when there is none.
  return (
    SHELVES.find(([pattern]) => pattern.test(slug))?.[1] ??
    products.find(({ subcategory, aisle, category }) =>
      [subcategory, aisle, category].some((name) => slugOf(name) === slug),
    )?.picture
  );
}
