import type { Collection } from '@korvanta/api';
import { readCollection } from '@korvanta/api/endpoints/collectionRecord';

interface LinkedCollection {
  slug?: string;
  record?: Collection;
  /** Why a text that began like a record could not be read. */
  damage?: unknown;
}

/** What a link's `collection` holds: a slug, a whole record, or a piece of one from which a slug can be saved. */
export function readLinkedCollection(text: string): LinkedCollection {
  if (!text.startsWith('{')) return { slug: text || undefined };
  try {
    const { slug, title, ...rest } = readCollection(JSON.parse(text));
    if (!slug || title === undefined) return { slug };
    return { slug, record: { image: '', buttonLabel: '', badge: '', ...rest, slug, title } };
  } catch (damage) {
    return { slug: /"slug"\s*:\s*"([^"]+)"/.exec(text)?.[1], damage };
  }
}

/** From a suggestion or a shelf comes a name, and nothing of how the collection looks. */
export const isBareRecord = ({ image, metadata }: Collection): boolean => !image && !metadata;

/** A bare record with all that the catalog knows of it, under the names by which the shopper chose it. */
export function completeRecord(record: Collection, known: Collection | undefined): Collection {
  if (!known || !isBareRecord(record)) return record;
  return { ...known, slug: record.slug, title: record.title, alternativeTitle: undefined };
}
