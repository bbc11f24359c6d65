/*
 * Shows every badge in the configuration, then one badge in each size, one with a long label, and
 * last the list that combines several quality badges.
 */
import { useTranslations } from 'use-intl';

import { QualityBadgeList } from '@/components/deal-card/QualityBadgeList';
import { TypedBadge } from '@/components/deal-card/TypedBadge';
import { BADGE_CONFIGS } from '@korvanta/constants/badges';

import { ExampleRow, ExampleStack } from './exampleParts';

const SIZES = ['xs', 'sm', 'md', 'lg', 'xl', '2xl', '3xl'] as const;
/**
 * Keeps badges of different heights on a common centre line in their row.
 */
const CENTERED = { style: { alignSelf: 'center' } } as const;

export default function ProductBadgeExample() {
  const t = useTranslations('native.designSystem');
  // The first row reads BADGE_CONFIGS, so a badge added there shows up here. The long label is
  // held to a width of 148.
  return (
    <ExampleStack gap={20}>
      <ExampleRow>
        {Object.values(BADGE_CONFIGS).map(({ id }) => (
          <TypedBadge key={id} type={id} overrides={CENTERED} />
        ))}
      </ExampleRow>
      <ExampleRow>
        {SIZES.map((size) => (
          <TypedBadge key={size} type="amazons_choice" size={size} overrides={CENTERED} />
        ))}
      </ExampleRow>
      <ExampleRow>
        <TypedBadge type="best_seller" text={t('longBadgeLabel')} maxWidth={148} />
      </ExampleRow>
      <QualityBadgeList isAmazonsChoice isNameBrand boughtPastMonth={500} autoFitSingleLine />
    </ExampleStack>
  );
}
