import type { ComponentType } from 'react';

import type { HomeCardRow } from './homeRows';

type CardRowViews = {
  [Kind in HomeCardRow['_type']]?: ComponentType<{ row: HomeCardRow & { _type: Kind } }>;
};

/** What draws each kind of card between the deals. A kind without a view takes no room. */
export const CARD_ROW_VIEWS: CardRowViews = {};
