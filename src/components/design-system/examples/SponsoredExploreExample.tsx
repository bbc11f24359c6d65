import { useTranslations } from 'use-intl';

import { SponsoredExploreCardView } from '@/components/interstitials/sponsored-explore-card';

import { doNothing, ExampleStack } from './exampleParts';

const ARTWORK = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160"><rect width="160" height="160" rx="24" fill="#EAD8C6"/></svg>',
)}`;

export default function SponsoredExploreExample() {
  const t = useTranslations('native.designSystem.catalog.entries.sponsoredExplore');
  const card = {
    brand: t('sampleBrand'),
    headline: t('sampleHeadline'),
    offer: t('sampleOffer'),
    image_url: '',
  };
  return (
    <ExampleStack gap={16}>
      <SponsoredExploreCardView card={{ ...card, image_url: ARTWORK }} onPress={doNothing} />
      <SponsoredExploreCardView card={{ ...card, headline: t('longHeadline') }} onPress={doNothing} />
      <SponsoredExploreCardView card={card} onPress={doNothing} />
    </ExampleStack>
  );
}
