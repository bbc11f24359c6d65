export { boostSaturation, mixWithWhite } from '@/lib/colorMath';
export { extractTileColor, extractVibrantTileColor } from './extractTileColor';
export { colorSampleUri, pickRepresentativeColor, pickVibrantColor } from './palette';
