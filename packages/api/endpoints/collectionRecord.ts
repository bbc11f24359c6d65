import { type Kind, ofKind, textFields } from '@korvanta/utils/ofKind';

import type { Collection } from './collections';

const GRADIENT: Kind = { type: 'text', angle: 'number', stops: [{ color: 'text', position: 'number' }] };

const COLLECTION: Kind = {
  ...textFields('slug', 'title', 'alternativeTitle', 'image', 'buttonLabel', 'badge'),
  types: ['text'],
  deals: [{}],
  isCustomCollection: 'flag',
  isFilteredView: 'flag',
  metadata: {
    ...textFields('imageURL', 'iconURL', 'backgroundImageURL', 'color', 'gradientStyle', 'category'),
    ...textFields('seasonalTitle', 'seasonalDisplayMode'),
    linearGradient: ['text'],
    linearGradientConfig: GRADIENT,
    seasonalLinearGradientConfig: GRADIENT,
    graphic: {
      ...textFields('imageURL', 'imageURLEs', 'videoURL', 'videoURLEs', 'altText', 'altTextEs'),
      ...textFields('title', 'textColor', 'link'),
    },
    giveaway: {
      ...textFields('drawDate', 'startDate', 'title', 'description', 'imageUrl', 'badgeText'),
      ...textFields('activeText', 'expiredText', 'previousWinner'),
    },
    creator: {
      ...textFields('name', 'description', 'pfpImageURL', 'linksSubtext', 'itemsSectionTitle'),
      links: ['text'],
      showExploreSection: 'flag',
      maxExploreTotalItems: 'number',
    },
  },
};

/**
 * What can be read of a collection that the team or a link has written. A record without a slug or a title is not a
 * collection.
 */
export const readCollection = (value: unknown): Partial<Collection> =>
  (ofKind(value, COLLECTION) ?? {}) as Partial<Collection>;
