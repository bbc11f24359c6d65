import { ARTWORK_IMAGE_BASE } from './mediaAddresses';

const HASH_SEEDS = [0x811c9dc5, 0x2f6b1a37, 0x9e3779b9, 0x5bd1e995];

function hashOf(text: string, seed: number): string {
  let hash = seed;
  for (let index = 0; index < text.length; index++) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 0x01000193);
    hash ^= hash >>> 15;
  }
  return (hash >>> 0).toString(16).padStart(8, '0');
}

/** The id under which the image service keeps the picture of a table's key. */
const artworkId = (table: string, key: string): string =>
  HASH_SEEDS.map((seed) => hashOf(`${table}/${key}`, seed))
    .join('')
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

export const artworkAddress = (table: string, key: string): string =>
  `${ARTWORK_IMAGE_BASE}/${artworkId(table, key)}/public`;
