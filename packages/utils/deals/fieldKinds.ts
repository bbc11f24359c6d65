import { isRecord } from '../isRecord';
import type { ConditionOffer, ProductEditorial, RankingSignals, WalmartCash } from './dealParts';
import { isText } from '../texts';

/** What a field of each kind holds. */
interface KindValues {
  text: string;
  number: number;
  flag: boolean;
  time: string | Date;
  texts: string[];
  record: RankingSignals;
  records: object[];
  cash: Partial<WalmartCash>;
  offers: Partial<ConditionOffer>[];
  editorials: ProductEditorial[];
}

export type Kind = keyof KindValues;
export type Kinds = Readonly<Record<string, Kind>>;

export type FieldsOf<Table extends Kinds> = { [Field in keyof Table]?: KindValues[Table[Field]] | null };

const MONEY: Kinds = { marketplace_id: 'text', currency: 'text' };
const CASH: Kinds = { ...MONEY, amount: 'number' };
const OFFER: Kinds = {
  ...MONEY,
  condition: 'text',
  discounted_price: 'number',
  product_id: 'text',
  asin: 'text',
  deal_hash: 'text',
  url: 'text',
  merchant_id: 'text',
  title: 'text',
  image: 'text',
};
const EDITORIAL: Kinds = { slug: 'text', summary: 'text', author: 'text', cover_image: 'text' };

const DECIMAL = /^\s*-?\d+(\.\d+)?\s*$/;

const isEditorial = (value: unknown): value is Record<string, unknown> =>
  isRecord(value) && isText(value.title);

/** The record with these of its fields checked; all others stay. */
function withKinds(record: Record<string, unknown>, kinds: Kinds): Record<string, unknown> {
  const checked = { ...record };
  for (const field in kinds) if (field in record) checked[field] = ofKind(record[field], kinds[field]!);
  return checked;
}

function listOfKind(list: unknown[], kind: Kind): unknown[] {
  if (kind === 'texts') return list.every(isText) ? list : list.filter(isText);
  if (kind === 'editorials') return list.filter(isEditorial).map((entry) => withKinds(entry, EDITORIAL));
  const records = list.filter(isRecord);
  return kind === 'offers' ? records.map((offer) => withKinds(offer, OFFER)) : records;
}

/** A value of a raw deal as the kind that it should be. One of another kind counts as absent; null stays null. */
export function ofKind(value: unknown, kind: Kind): unknown {
  if (value === null) return null;
  switch (kind) {
    case 'text':
      return typeof value === 'string' ? value : undefined;
    case 'number':
      if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
      return typeof value === 'string' && DECIMAL.test(value) ? Number(value) : undefined;
    case 'flag':
      if (typeof value === 'boolean') return value;
      return value === 0 || value === 1 ? value === 1 : undefined;
    case 'time':
      return typeof value === 'string' || value instanceof Date ? value : undefined;
    case 'record':
      return isRecord(value) ? value : undefined;
    case 'cash':
      return isRecord(value) ? withKinds(value, CASH) : undefined;
    default:
      return Array.isArray(value) ? listOfKind(value, kind) : undefined;
  }
}
