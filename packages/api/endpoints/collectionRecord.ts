import { type Kind, ofKind, textFields } from '@korvanta/utils/ofKind';

import type { Collection } from './collections';

const GRADIENT: Kind = { type: 'string', angle: 'number', stops: [{ color: 'string', position: 'number' }] };

const COLLECTION: Kind = {
  ...textFields('slug', 'title', 'alternativeTitle', 'image', 'buttonLabel', 'badge'),
  types: ['string'],
  deals: [{}],
  isCustomCollection: 'boolean',
  isFilteredView: 'boolean',
  metadata: {
    ...textFields('imageURL', 'iconURL', 'backgroundImageURL', 'color', 'gradientStyle', 'category'),
    ...textFields('seasonalTitle', 'seasonalDisplayMode'),
    linearGradient: ['string'],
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
      links: ['string'],
      showExploreSection: 'boolean',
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
