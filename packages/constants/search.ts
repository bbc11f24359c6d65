/** The shortest query that gets suggestions, or can be taken for a store or a brand. */
export const MIN_SEARCH_QUERY_LENGTH = 3;
export const SEARCH_DEBOUNCE_DELAY_MS = 500;
/** For each market. */
export const MAX_RECENT_SEARCHES = 3;

/** What is offered as trending when the catalog names nothing. */
export const TRENDING_SEARCH_POOL: readonly string[] = [
  // Electronics
  'wireless earbuds, headphones, bluetooth speaker, smart watch, tablet, laptop stand, USB-C charger, power bank',
  'phone case, gaming mouse, mechanical keyboard, 4K monitor, webcam, security camera, HDMI cable, dash cam',
  // Kitchen appliances
  'air fryer, coffee maker, espresso machine, blender, stand mixer, electric kettle, toaster oven, slow cooker',
  'rice cooker, ice maker, food processor, waffle maker',
  // Bedding, storage and kitchenware
  'sheet set, pillows, weighted blanket, mattress topper, comforter, bath towels, storage bins, shoe rack',
  'closet organizer, food containers, knife set, Dutch oven, cutting board, cast iron skillet',
  // Clothing and accessories
  'running shoes, leggings, hoodie, rain jacket, jeans, summer dress, pajamas, wool socks, slippers',
  'sunglasses, backpack, crossbody bag, wallet, earrings',
  // Beauty
  'vitamin C serum, sunscreen, moisturizer, hair dryer, curling iron, mascara, lip balm, perfume, shampoo',
  'makeup brushes, electric toothbrush, beard trimmer',
  // Brands
  'Apple, Samsung, Sony, Bose, Nike, Adidas, LEGO, Dyson, KitchenAid, Keurig, Crocs, Anker, CeraVe',
  // Outdoors and sports
  'camping tent, sleeping bag, hiking boots, water bottle, cooler, yoga mat, dumbbells, resistance bands',
  'treadmill, bike helmet, pickleball paddles, fishing rod, hammock, gas grill',
  // Decoration and the seasons
  'area rug, curtains, wall art, floor lamp, LED strip lights, scented candles, throw pillows, picture frames',
  'artificial plants, patio furniture, space heater, Halloween decorations, Christmas lights',
].flatMap((line) => line.split(', '));
