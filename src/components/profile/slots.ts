/** For admins: opens the tutorial again. */
export { useTutorial } from '@/components/onboarding/TutorialProvider';

/** For admins: hides what only they see. */
export { useStreamerModeStore as useStreamerMode } from '@/stores/streamer-mode-store';

/** No row or card leads to these. Who builds one of the pages takes its line out. */
export const PAGES_TO_COME: readonly string[] = ['/(dev)/storage'];
