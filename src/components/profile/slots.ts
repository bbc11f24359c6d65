import type { ComponentType } from 'react';

/*
 * What other features bring to the profile tab. A feature that is not there yet leaves its place empty, and the
 * tab does without. Each entry loads its module itself, with `require` as in the shell's slots; a sheet comes by
 * `retryableLazy`.
 */

export { useBadgeStanding } from '@/components/badges/profileBadges';

/** Under the header. */
export { ProfileBadgeShowcase as BadgeShowcase } from '@/components/badges/profileBadges';

/** Counts a new picture towards the shopper's badges. Never fails. */
export { trackBadgeMetric } from '@/lib/badges/badgeMetrics';

/** Loads the shopper's savings, and draws nothing without them. */
export { TotalSavingsCard as SavingsCard } from '@/components/savings/TotalSavingsCard';

/*
 * Two prompts, mounted in this order and anew for each shopper. Each shows only while the tab is focused and
 * `usePromptTurn` gives it the turn, so they come one after the other.
 */
export { ShoppingPreferencesIntro } from '@/components/preferences/ShoppingPreferencesIntro';
export { ProfileBadgeUnlocks as BadgeUnlockSheet } from '@/components/badges/profileBadges';

/** For admins: opens the tutorial again. */
export { useTutorial } from '@/components/onboarding/TutorialProvider';

/** For admins: hides what only they see. */
export { useStreamerModeStore as useStreamerMode } from '@/stores/streamer-mode-store';

/** No row or card leads to these. Who builds one of the pages takes its line out. */
export const PAGES_TO_COME: readonly string[] = [
  '/(dev)/storage',
  '/(dev)/widget-test',
];
