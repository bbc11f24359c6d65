/**
 * Words that find something, each with what people type who mean such things: in any language, without capitals.
 * Above all it is what the search field at home suggests. Words after "|" are for shops that lack the first.
 */
export const searchTerms: Record<string, string[]> = {
  'toys games': ['toy for my grandson', 'juguete para mi nieto', 'spielzeug für den enkel'],
  'hoodie | pullover | clothing': ['nike hoodie', 'sudadera nike'],
  'skin care': ['beef tallow face mask', 'mascarilla facial de sebo', 'talg-gesichtsmaske', 'cerave'],
  'exercise fitness | sports': ['fitness equipment', 'fitness', 'fitnessgeräte'],
  'earbuds | electronics': ['apple airpods', 'sleep earbuds', 'auriculares para dormir', 'schlafkopfhörer'],
  'robot vacuum | vacuums | household': ['robot vacuum', 'robot aspirador', 'saugroboter'],
  'computer accessories': ['tech gadgets for remote work', 'gadgets de teletrabajo', 'homeoffice-technik'],
  'laptop | computer accessories': ['macbook air'],
  'camping hiking': ['outdoor camping gear', 'equipo de acampada', 'campingausrüstung'],
  'water bottle | camping hiking': ['water bottle', 'botella de agua', 'trinkflasche'],
  'pain relief | household': ['blue light therapy', 'terapia de luz azul', 'blaulichttherapie'],
  'vitamins | household': ['collagen', 'colágeno', 'kollagen'],
  'makeup | beauty': [
    'makeup brushes',
    'brochas de maquillaje',
    'make-up-pinsel',
    'makeup organizer',
    'organizador de maquillaje',
    'make-up-organizer',
  ],
  'sheet set | bedding | home': ['queen sheet set', 'sábanas de matrimonio', 'bettwäsche-set'],
  'clothing accessories': ['silk headscarf', 'pañuelo de seda', 'kopftuch aus seide'],
  'electric toothbrush | oral care | personal care': [
    'electric toothbrush',
    'cepillo dental eléctrico',
    'elektrische zahnbürste',
  ],
  'fragrance women | beauty': ['gourmand perfume dupe', 'perfume gourmand', 'gourmand-parfüm-dupe'],
  'strength training | sports': ['dumbbells', 'mancuernas', 'hanteln'],
  'protein | snacks | grocery': ['protein snacks', 'snacks de proteínas', 'proteinsnacks'],
};
