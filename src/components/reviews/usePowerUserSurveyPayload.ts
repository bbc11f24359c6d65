import { useFeatureFlag, useFeatureFlagPayload } from '@/hooks/useFeatureFlag';
import { POWER_USER_SURVEY_CONFIG_FLAG } from '@/lib/reviews/powerUserSurvey';

/** The team's own survey and its targeting, which count only while their flag is on. */
export function usePowerUserSurveyPayload(): unknown {
  const payload = useFeatureFlagPayload(POWER_USER_SURVEY_CONFIG_FLAG);
  return useFeatureFlag(POWER_USER_SURVEY_CONFIG_FLAG) === true ? payload : undefined;
}
