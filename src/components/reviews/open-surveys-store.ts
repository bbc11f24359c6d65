import { create } from 'zustand';

import type { SurveyDealData } from '@/lib/reviews/pendingSurvey';
import { forgetWithShopper } from '@korvanta/utils/forgetting';

export interface OpenSurvey {
  data: SurveyDealData;
  /** The shopper has seen it, and it was reported. */
  wasShown: boolean;
}

/**
 * The surveys that wait for an answer, by the hash or ASIN of their deal. One whose slide is taken away shows again on
 * the next slide of that deal.
 */
export const useOpenSurveys = create<Record<string, OpenSurvey | undefined>>(() => ({}));

forgetWithShopper(() => useOpenSurveys.setState({}, true));
