import { useIsFocused } from 'expo-router/react-navigation';
import { useState } from 'react';

import { later } from '@/components/app-shell/later';
import { usePageInView } from '@/components/design-system/usePageInView';
import { useAuth } from '@/hooks/useAuth';
import { usePromptTurn } from '@/hooks/usePromptTurn';
import { useReviewPrompt } from '@/hooks/useReviewPrompt';

import { type OpenSurvey, useOpenSurveys } from './open-surveys-store';
import type { SurveyHost } from './survey/surveyFeedback';

const ReviewSurveyModal = later(async () => (await import('./ReviewSurveyModal')).ReviewSurveyModal);

interface SlideSurveyProps extends SurveyHost {
  namesShopper?: boolean;
}

/** Asks how the deal was, once the shopper is back from the retailer. Until then it is no more than a listener. */
export function SlideSurvey(props: SlideSurveyProps) {
  const { asin, deal_hash } = props.deal;
  const dealKey = deal_hash || asin;
  const survey = useOpenSurveys((surveys) => surveys[dealKey]);
  const keep = (state?: OpenSurvey) => useOpenSurveys.setState({ [dealKey]: state });
  useReviewPrompt(props.deal, (data, giveBackTurn) => {
    keep({ data, wasShown: false });
    // The sheet takes the turn itself, as soon as it can be seen.
    giveBackTurn();
  });
  return survey ? <SurveyOfSlide {...props} survey={survey} onChange={keep} /> : null;
}

interface SurveyOfSlideProps extends SlideSurveyProps {
  survey: OpenSurvey;
  onChange: (survey?: OpenSurvey) => void;
}

/** Waits for the shopper to be at the deal, so that it neither covers another one nor keeps other prompts away. */
function SurveyOfSlide({ survey, onChange, namesShopper, ...host }: SurveyOfSlideProps) {
  const { user } = useAuth();
  const isFocused = useIsFocused();
  const isInView = usePageInView();
  const [isOpen, setIsOpen] = useState(false);
  const hasTurn = usePromptTurn(isOpen || (isFocused && isInView));
  if (!hasTurn) return null;
  return (
    <ReviewSurveyModal
      {...host}
      surveyData={namesShopper && user ? { ...survey.data, user_id: user.id } : survey.data}
      isShownAgain={survey.wasShown}
      onShown={() => {
        setIsOpen(true);
        onChange({ ...survey, wasShown: true });
      }}
      onClose={() => onChange(undefined)}
    />
  );
}
