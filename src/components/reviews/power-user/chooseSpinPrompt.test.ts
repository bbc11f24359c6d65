import {
  incrementPowerUserSurveySpinCount,
  markPowerUserSurveyCompleted,
} from '@/lib/reviews/powerUserSurvey';
import { markReviewedOnStore, snoozeAppStoreReview } from '@/lib/reviews/storeReview';
import { storage } from '@/lib/storage/storage';

import { chooseSpinPrompt } from './chooseSpinPrompt';

const SPIN = {
  won: true,
  targeting: { enabled: true, minSpins: 1 },
  flag: undefined,
  isTrustpilotAllowed: true,
};
const spin = incrementPowerUserSurveySpinCount;

test.each<[string, (() => Promise<unknown>)[], object, string | undefined]>([
  ['enough spins, though lost', [spin], { won: false }, 'survey_bonus_spin_offer'],
  ['a loss once the survey is done', [spin, markPowerUserSurveyCompleted], { won: false }, undefined],
  ['a win', [], {}, 'trustpilot'],
  ['the store is preferred', [], { flag: 'app_review' }, 'app_review'],
  ['but was put off', [snoozeAppStoreReview], { flag: 'app_review' }, 'trustpilot'],
  ['neither is allowed', [markReviewedOnStore], { isTrustpilotAllowed: false }, undefined],
])('%s', async (_, past, details, variant) => {
  await storage.clear();
  for (const step of past) await step();
  expect((await chooseSpinPrompt({ ...SPIN, ...details }))?.variant).toBe(variant);
});
