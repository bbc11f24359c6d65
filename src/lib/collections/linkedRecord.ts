import type { Collection } from '@korvanta/api';
import { isRecord } from '@korvanta/utils/isRecord';
import { ownEntry } from '@korvanta/utils/ownEntry';

/** The name of a plain kind, a list of one kind, or a record of several. */
type Kind = 'string' | 'number' | 'boolean' | [Kind] | { [field: string]: Kind };

const texts = (...fields: string[]) =>
  Object.fromEntries(fields.map((field): [string, Kind] => [field, 'string']));

const GRADIENT: Kind = { type: 'string', angle: 'number', stops: [{ color: 'string', position: 'number' }] };

const COLLECTION: Kind = {
  ...texts('slug', 'title', 'alternativeTitle', 'image', 'buttonLabel', 'badge'),
  types: ['string'],
  deals: [{}],
  isCustomCollection: 'boolean',
  isFilteredView: 'boolean',
  metadata: {
    ...texts('imageURL', 'iconURL', 'backgroundImageURL', 'color', 'gradientStyle', 'category'),
    linearGradient: ['string'],
    linearGradientConfig: GRADIENT,
    seasonalLinearGradientConfig: GRADIENT,
    creator: {
      ...texts('name', 'description', 'pfpImageURL', 'linksSubtext', 'itemsSectionTitle'),
      links: ['string'],
      showExploreSection: 'boolean',
      maxExploreTotalItems: 'number',
    },
  },
};

/** A value without whatever in it is of the wrong kind. Fields that have no kind are carried along. */
function ofKind(value: unknown, kind: Kind | undefined): unknown {
  if (!kind) return value;
  if (typeof kind === 'string') return typeof value === kind ? value : undefined;
  if (Array.isArray(kind)) {
    if (!Array.isArray(value)) return undefined;
    return value.map((entry) => ofKind(entry, kind[0])).filter((entry) => entry !== undefined);
  }
  if (!isRecord(value) || Array.isArray(value)) return undefined;
  const fields = Object.entries(value).map(([name, field]) => [name, ofKind(field, ownEntry(kind, name))]);
  return Object.fromEntries(fields.filter(([, field]) => field !== undefined));
}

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
    const { slug, title, ...rest } = ofKind(JSON.parse(text), COLLECTION) as Partial<Collection>;
    if (!slug || title === undefined) return { slug };
    return { slug, record: { image: '', buttonLabel: '', badge: '', ...rest, slug, title } };
  } catch (damage) {
    return { slug: /"slug"\s*:\s*"([^"]+)"/.exec(text)?.[1], damage };
  }
}
