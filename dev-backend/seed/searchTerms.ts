/**
 * Words that find something, each with what people type who mean such things: in any language, without capitals.
 * Above all it is what the search field at home suggests.
 */
export const searchTerms: Record<string, string[]> = {
  'toys games': ['toy for my grandson', 'juguete para mi nieto', 'spielzeug für den enkel'],
  pullover: ['nike hoodie', 'sudadera nike'],
  'skin care': ['beef tallow face mask', 'mascarilla facial de sebo', 'talg-gesichtsmaske', 'cerave'],
  'exercise fitness': ['fitness equipment', 'fitness', 'fitnessgeräte'],
  earbuds: ['apple airpods', 'sleep earbuds', 'auriculares para dormir', 'schlafkopfhörer'],
  vacuums: ['robot aspirador', 'saugroboter'],
  'computer accessories': [
    'tech gadgets for remote work',
    'gadgets de teletrabajo',
    'homeoffice-technik',
    'macbook air',
  ],
  'camping hiking': ['outdoor camping gear', 'equipo de acampada', 'campingausrüstung', 'botella de agua'],
  'pain relief': ['blue light therapy', 'terapia de luz azul', 'blaulichttherapie'],
  vitamins: ['collagen', 'colágeno', 'kollagen'],
  makeup: [
    'makeup brushes',
    'brochas de maquillaje',
    'make-up-pinsel',
    'makeup organizer',
    'organizador de maquillaje',
    'make-up-organizer',
  ],
  bedding: ['sábanas de matrimonio', 'bettwäsche-set'],
  'clothing accessories': ['silk headscarf', 'pañuelo de seda', 'kopftuch aus seide'],
  'oral care': ['cepillo dental eléctrico', 'elektrische zahnbürste'],
  'fragrance women': ['gourmand perfume dupe', 'perfume gourmand', 'gourmand-parfüm-dupe'],
  'strength training': ['mancuernas', 'hanteln'],
  snacks: ['snacks de proteínas', 'proteinsnacks'],
};
