import { useTranslations } from 'use-intl';

import type { CachedImageSource } from '@/components/design-system/CachedImage';
import { IMAGE_URLS } from '@korvanta/constants/mediaAddresses';
import { generateEbayPromoGuideSteps, generateGuideSteps } from '@korvanta/utils/deals/claimGuide';
import { getTutorialVideoUrl, GUIDE_IMAGE_MEDIA_KEYS } from '@korvanta/utils/deals/claimGuideMedia';
import { classifyDeal, isPromoCodeJourney } from '@korvanta/utils/deals/dealClass';
import { getRetailerName, isWalmartDeal } from '@korvanta/utils/deals/dealRetailer';
import type { ProductDeal } from '@korvanta/utils/deals/productDeal';

export interface GuideStep {
  /** Empty for a step without a picture. */
  image: CachedImageSource;
  title: string;
  tip?: string;
}

const OWN_PICTURES: Readonly<Record<string, number>> = {
  'walmartcash.png': require('../../../../assets/images/dynamicguide/walmart-cash-claim-mobile.png'),
  'walmartcashcart.png': require('../../../../assets/images/dynamicguide/walmart-cash-claimed-mobile.png'),
};

function pictureOf(name: string): CachedImageSource {
  const key = GUIDE_IMAGE_MEDIA_KEYS[name.replace('.png', '')] ?? '';
  return OWN_PICTURES[name] ?? IMAGE_URLS[key] ?? IMAGE_URLS.dynamicguideViewdealonamazon;
}

/** The other shops' steps are those of Amazon, whose pictures and video would mislead there. */
export function useGuideSteps(deal: ProductDeal): {
  steps: GuideStep[];
  isPromoJourney: boolean;
  videoUrl: string | null;
} {
  const ebay = useTranslations('components.deals.ebayPromoGuide');
  const cash = useTranslations('components.deals.walmartCash');
  if (deal.platform === 'ebay') {
    const steps = generateEbayPromoGuideSteps({
      copy: ebay('copy'),
      apply: ebay('apply'),
      finish: ebay('finish'),
    });
    return { steps, isPromoJourney: false, videoUrl: null };
  }
  const store = getRetailerName(deal);
  const isPictured = store === 'Amazon' || isWalmartDeal(deal);
  const named = (text: string) => text.replaceAll('Amazon', () => store);
  const cashCopy = { summary: cash('summary'), tap: cash('tap'), click: cash('click'), tip: cash('tip') };
  return {
    steps: generateGuideSteps(deal, 'native', cashCopy).map(({ image, title, tip }) =>
      isPictured
        ? { image: pictureOf(image), title, tip }
        : { image: '', title: named(title), tip: tip && named(tip) },
    ),
    isPromoJourney: isPromoCodeJourney(classifyDeal(deal)),
    videoUrl: isPictured ? getTutorialVideoUrl(deal, 'native') : null,
  };
}
