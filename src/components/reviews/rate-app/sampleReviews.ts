import { CF_IMAGES_BASE } from '@korvanta/constants';

export interface Review {
  name: string;
  text: string;
  rating: number;
  avatar: string | null;
}

const review = (name: string, text: string, pictureId?: string): Review => ({
  name,
  text,
  rating: 5,
  avatar: pictureId ? `${CF_IMAGES_BASE}/people/${pictureId}/public` : null,
});

/** Samples, written by us: real reviews must take their place before a release. */
export const RATE_APP_REVIEWS: readonly (readonly Review[])[] = [
  [
    review('couponcarla', 'I check it with my morning coffee. Half of my pantry came from here.'),
    review('Marcus T.', 'Got the headphones I had been watching for months at half the price.', 'marcus'),
    review('thriftydad', 'The promo codes are copied for me. That alone is worth it.'),
    review('Priya K.', 'Korvanta found a better price than the one already in my cart.'),
  ],
  [
    review('Jo W.', 'Fast, tidy, and the deals are real.'),
    review('bargainbee', 'Did all my holiday shopping here and stayed under budget.'),
    review('Elena S.', 'Brands I actually buy, at prices I did not think they came in.', 'elena'),
    review('Sam R.', 'The top picks are my daily treasure hunt.'),
  ],
  [
    review('nightowl88', 'An alert told me about an air fryer. Best buy of the year.'),
    review('Dana L.', 'I have told everyone at work about Korvanta.'),
    review('Tomas B.', 'Furnished a first apartment on a student budget.', 'tomas'),
    review('Aisha M.', 'Seeing my savings add up never gets old.', 'aisha'),
  ],
];
