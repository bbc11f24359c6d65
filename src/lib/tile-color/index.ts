export { boostSaturation, mixWithWhite } from './colorMath';
export { extractTileColor, extractVibrantTileColor } from './extractTileColor';
export { colorSampleUri, pickRepresentativeColor, pickVibrantColor } from './palette';
