import { screen } from '@testing-library/react-native';

import { renderScreen } from '@/testing/renderScreen';
import { platformDeals } from '@korvanta/api/endpoints/rawDealLists';
import { SENT_FIELDS } from '@korvanta/utils/deals/sentFields';

import { DealListItem } from './DealListItem';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useRouter: () => ({}) }));

const SOUND = {
  title: 'Kettle',
  list_price: 20,
  discounted_price: 12.99,
  promo_code: 'TEA',
  discounts: ['coupon'],
};

test.each([
  ['the catalog', { asin: 'B01' }],
  ['the items table', { platform: 'walmart', product_id: '7' }],
])(
  'a page of %s with each field in turn of the wrong kind is drawn',
  (_, source) => {
    const page = Object.entries(SENT_FIELDS).flatMap(([field, kind]) =>
      [kind === 'text' ? 7 : '12.99', [{ title: {} }, null]].map((value) => ({
        ...SOUND,
        ...source,
        [field]: value,
      })),
    );
    renderScreen(
      <>
        {platformDeals(page).map((deal, place) => (
          <DealListItem key={place} deal={deal} />
        ))}
      </>,
    );
    // All but the two whose title is the wrong one.
    expect(screen.getAllByText('Kettle', { includeHiddenElements: true })).toHaveLength(page.length - 2);
  },
  60_000,
);
