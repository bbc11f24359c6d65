import { resolveEnglishMessage } from '@/lib/locale/catalogs';

/** In this aisle the catalog's "Home Theater" stands for receivers and amplifiers. */
const HOME_AUDIO = 'home-audio';
const RECEIVERS_MESSAGE = 'components.pages.householdAisle.homeAudioReceiversAmplifiers';

export function getSubcategoryDisplayName(
  { slug, name }: { slug: string; name: string },
  aisleSlug?: string,
  homeTheaterLabel?: string,
): string {
  if (aisleSlug !== HOME_AUDIO || slug !== 'home-theater') return name;
  return homeTheaterLabel || resolveEnglishMessage(RECEIVERS_MESSAGE) || name;
}

/** The catalog's subcategories whose deals make the list of one. */
export const getSubcategoryFilterNames = (aisleSlug: string | undefined, name: string): string[] =>
  aisleSlug === HOME_AUDIO && name === 'Home Theater'
    ? [name, 'Amplifiers, Preamplifiers & Receivers']
    : [name];
