import type { ConditionOffer, ProductEditorial, RankingSignals, WalmartCash } from './dealParts';
import { type Kind as ValueKind, textFields } from '../ofKind';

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

const MONEY = textFields('marketplace_id', 'currency');

/** What each kind is made of. */
export const KINDS: Readonly<Record<Kind, ValueKind>> = {
  text: 'text',
  number: 'number',
  flag: 'flag',
  time: 'time',
  texts: ['text'],
  record: {},
  records: [{}],
  cash: { ...MONEY, amount: 'number' },
  offers: [
    {
      ...MONEY,
      ...textFields('condition', 'product_id', 'asin', 'deal_hash', 'url', 'merchant_id', 'title', 'image'),
      discounted_price: 'number',
    },
  ],
  editorials: [textFields('title', 'slug', 'summary', 'author', 'cover_image')],
};
