const keysOf = (list: string) => list.trim().split(/\s+/);

/** The catalog's slugs that have a picture, spelt as the catalog spells them. First the aisles of each category. */
export const AISLE_KEYS = {
  beauty: keysOf(`
    skin-care hair-care makeup personal-care fragrance tools-and-accessories foot-hand-and-nail-care
    shave-and-hair-removal salon-and-spa-equipment women
  `),
  sports: keysOf(`
    exercise-and-fitness outdoor-recreation sports fan-shop hunting-and-fishing
    sports-and-outdoor-recreation-accessories clothing memorabilia-display-and-storage sports-medicine
    sports-fan-shop
  `),
  tech: keysOf(`
    cases-holsters-and-sleeves computers-and-accessories accessories camera-and-photo
    headphones-earbuds-and-accessories television-and-video accessories-and-supplies
    car-and-vehicle-electronics portable-audio-and-video wearable-technology cell-phones-and-accessories
    camera-photo-and-video televisions-and-video gps-and-navigation
  `),
  toys: keysOf(`
    games-and-accessories arts-and-crafts sports-and-outdoor-play party-supplies novelty-and-gag-toys
    puzzles stuffed-animals-and-plush-toys building-toys dress-up-and-pretend-play
    remote-and-app-controlled-vehicles-and-parts
  `),
  snacks: keysOf(`
    snacks-and-sweets beverages pantry-staples breads-and-bakery food-and-beverage-gifts produce
    breakfast-cereal dairy-eggs-and-plant-based-alternatives meat-and-seafood deli-and-prepared-foods
    fresh-flowers-and-live-indoor-plants
  `),
};

/** Subcategories that many aisles have, where an aisle has its own picture of one. */
export const AISLE_SUBCATEGORY_KEYS = {
  'camera-and-photo': ['accessories'],
  clothing: ['women'],
  'exercise-and-fitness': ['accessories'],
  fragrance: ["men's", "women's"],
  'home-audio': [
    'compact-radios-and-stereos',
    'home-audio-accessories',
    'home-theater',
    'speakers',
    'stereo-system-components',
    'turntables-and-accessories',
    'wireless-and-streaming-audio',
  ],
  makeup: ['face'],
  'outdoor-recreation': ['accessories'],
  'shave-and-hair-removal': ["men's", "women's"],
  'television-and-video': ['accessories'],
  women: ['accessories'],
};

export const SUBCATEGORY_KEYS = keysOf(`
  3-d-puzzles accessories activity-and-entertainment adapters adhesive-card-holders adhesives
  air-purifiers amplifiers analog-to-digital-(dtv)-converters aprons-and-smocks archery
  arm-and-wristband-accessories armbands assortments-and-variety-gifts auto-accessories
  automobile-accessories av-receivers-and-amplifiers aviation-electronics baby-care bacon bags-and-cases
  bags-packs-and-accessories bakery-and-dessert-gifts balance-trainers ball-pits-and-accessories
  ball-storage basic-cases bath-and-bathing-accessories battery-charger-cases beach-equipment beef
  beverage-syrups-and-concentrates beverages binoculars-and-scopes birds blasters-and-foam-play
  blu-ray-players-and-recorders board-games boating-and-sailing body boomboxes
  bottled-beverages-water-and-drink-mixes boys brain-teasers breadcrumbs-and-stuffing breads
  breads-and-bakery breadsticks breakfast-and-cereal-bars breakfast-cereal bubble-tea bubbles
  building-sets bumpers butter-margarine-and-plant-based-alternatives cable-organizer-bags-and-cases
  cables cakes camping-and-hiking candy-and-chocolate canned-jarred-and-packaged-foods capes
  car-electronics car-seats-and-accessories card-games cardio-training case-and-cover-bundles cases
  casino-equipment cassette-players-and-recorders cats cb-and-two-way-radios centerpieces
  chargers-and-power-adapters cheese-and-charcuterie-gifts cheese-assortments-and-samplers chicken
  children's chocolate-candy clay-and-dough cleaning-kits climbing clips-arm-and-wristbands clothing
  clothing-accessories coach-and-referee-gear coffee coffee-gifts coffee-substitutes cold-cereal
  computer-accessories-and-peripherals computer-components computers-and-tablets
  condiments-and-salad-dressings cookies cooking-and-baking cord-management costumes
  cotton-balls-and-swabs craft-kits crossbody-and-lanyard-cases cycling dairy-and-plant-based-yogurt
  dairy-drinks dairy-eggs-and-plant-based-alternatives data-storage decorations
  deodorants-and-antiperspirants desserts diapering dice-games diet-and-sports-nutrition digital-cameras
  digital-voice-recorders display-cases dogs drawing-and-painting-supplies drawing-and-writing-boards
  dress-up-accessories dried-fruits-and-vegetables dried-grains-and-rice dry-bags dusting-powders
  dvd-players-and-recorders earpads easels eggs-and-egg-substitutes electronics-and-gadgets
  executive-desk-toys exercise-machine-parts-and-accessories extension-cords eyes face feeding fidget-toys
  field-court-and-rink-equipment figures film-photography fish-and-aquatic-pets fishing fitness-equipment
  fitness-technology flip-cases floor-games floor-puzzles foie-gras-and-pâtés food-and-beverage-gifts
  foot-and-hand-care foot-hand-and-nail-care fragrance fresh-centerpieces fresh-cut-flowers
  fresh-flowers-and-live-indoor-plants fresh-fruits fresh-herbs fresh-vegetables fresh-wreaths
  fruit-and-nut-gifts fuel gag-toys-and-practical-jokes galvanic-machines game-accessories gear-sets gifts
  girls glasses golf granola grips grits hair-accessories hair-care hair-coloring-products
  hair-cutting-tools hair-extensions-wigs-and-accessories hair-loss-products hair-masks
  hair-treatment-oils handbags-and-wallets handheld-games headphones-and-earbuds headwear health-care
  herb-spice-and-seasoning-gifts herbs-spices-and-seasonings high-frequency-machines holsters
  home-and-kitchen home-décor-products home-theater-systems horses hot-chocolate-and-malted-drinks
  household-supplies housekeeping hunting inflation-devices-and-accessories
  infusion-mixers-for-alcohol-and-spirits jams-jellies-and-sweet-spreads jewelry jewelry-and-watches
  jigsaw-puzzles kitchen-toys kitchen-utensils-and-gadgets kites-and-wind-spinners lamb
  lanyards-and-wrist-straps laptop-accessories leisure-sports-and-game-room lenses lighting-and-studio
  lip-care lips live-indoor-plants magic-kits-and-accessories magnetic-and-felt-playboards
  magnetic-building magnets-and-magnetic-toys maintenance-upkeep-and-repairs makeup
  makeup-brushes-and-tools makeup-palettes makeup-remover makeup-sets manicure-tables marine-electronics
  maternity meat-and-seafood meat-and-seafood-gifts medical-kits medical-supplies-and-equipment men men's
  milk-and-cream miniatures mirrors money-and-banking money-banks monitors mounts mouthguards
  mp3-and-mp4-player-accessories mp3-and-mp4-players muesli nail-art-and-polish nail-care
  networking-products noisemakers non-alcoholic-spirits novelty-coins nursery oatmeal
  office-and-school-supplies office-electronics office-electronics-accessories
  office-furniture-and-lighting oil-and-lubricants olives-pickles-and-relishes oral-care other-sports
  over-the-counter-medication packaged-cheese packaged-produce padding-supplies paintball pantry-staples
  paramedic-and-sports-medicine party-favors party-tableware pasta-and-noodles pastries-and-bakery
  pastry-shells-and-crusts patio-lawn-and-garden pegged-puzzles personal-care pet-gear phones
  photo-and-video-accessories piercing-and-tattoo-supplies pilates pizza-crusts piñatas plant-based-cheese
  plant-based-coffee-creamers plant-based-milk play-sets-and-playground-equipment play-tents-and-tunnels
  play-tools plush-figures plush-interactive-toy-figures plush-pillows plush-puppets plush-purses
  plush-toy-and-blanket-sets pools-and-water-toys pork porridge portable-cd-players portable-dvd-players
  portable-speakers-and-docks power-protection power-strips-and-surge-protectors
  pretend-phones-and-smartphones printing-and-stamping produce professional-massage-equipment
  puzzle-accessories puzzle-play-mats quadcopters-and-multirotors radios refillable-containers
  refrigerated-doughs remote-and-app-controlled-vehicle-parts remote-and-app-controlled-vehicles
  reptiles-and-amphibians rings robots safety salon-and-spa-equipment sandboxes-and-beach-toys
  satellite-television sauce-gravy-and-marinade-gifts sauces-gravies-and-marinades sausages
  scrubs-and-body-treatments seafood servers sets-and-kits shampoo-and-conditioner shave-and-hair-removal
  shoes shooting shops-and-accessories skates-skateboards-and-scooters skin-care skin-care-tools sleeves
  slime-and-putty-toys small-animals smart-clip-accessories smart-home smartwatch-accessories smartwatches
  snack-foods snack-gifts snacks-and-sweets soups-stocks-and-broths spa-beds-and-tables
  spa-storage-systems speed-and-agility-training sports-equipment sports-souvenirs sports-sunglasses
  sports-water-bottle-accessories sports-water-bottles squeeze-toys stacking-blocks stacking-games stands
  stickers storage-and-accessories storage-and-organization streaming-media-players
  strength-training-equipment strollers-and-accessories stuffed-animal-clothing-and-accessories
  stuffed-animals-and-teddy-bears styling-products styling-tools-and-appliances stylus-pens sudoku-puzzles
  sunscreens-and-tanning-products tablecovers tablet-accessories tablet-replacement-parts
  tactical-and-personal-defense tea tea-gifts team-sports telephone-accessories televisions
  tennis-and-racquet-sports tile-games tools-and-accessories towel-warmers toy-sports train-tracks
  training-heads travel-games travel-gear tripods-and-monopods trophies-medals-and-awards turkey
  tv-dvd-combos uniforms-work-and-safety vacuums-and-floor-care vegetarian-proteins
  vehicle-electronics-accessories video video-glasses video-surveillance vision
  vitamins-minerals-and-supplements watches water-sports waterproof-phone-cases wellness-and-relaxation
  wild-game-and-fowl winter-sports women women's wristbands yoga
`);
