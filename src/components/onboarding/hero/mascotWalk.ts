import { TutorialBottomSheetIndex } from '../refreshed/tutorialSlides';

export type StagePose = 'point' | 'search' | 'notif';

export interface MascotSpot {
  pose: StagePose;
  /** The middle of the figure, as a share of the stage's width. */
  x: number;
}

export const MASCOT_SPOTS: Partial<Record<TutorialBottomSheetIndex, MascotSpot>> = {
  [TutorialBottomSheetIndex.PromoCodes]: { pose: 'point', x: 0.15 },
  [TutorialBottomSheetIndex.Search]: { pose: 'search', x: 0.15 },
  [TutorialBottomSheetIndex.Notifications]: { pose: 'notif', x: 0.15 },
};

/** A scene waits this long for its mascot to get going before it leaves. */
export const MASCOT_SCENE_HOLD_MS = 420;

export const OFF_STAGE = { left: -0.25, right: 1.25 };

const EXIT_MS_PER_STAGE = 700;
const ENTRY_MS_PER_STAGE = 1100;

/** The mascot leaves the way the shopper goes, and comes in again from the other side. */
export function planWalk(from: MascotSpot | undefined, to: MascotSpot | undefined, direction: number) {
  const exitEdge = direction > 0 ? OFF_STAGE.right : OFF_STAGE.left;
  const entryEdge = direction > 0 ? OFF_STAGE.left : OFF_STAGE.right;
  return {
    exitEdge,
    entryEdge,
    exitMs: from ? Math.round(Math.abs(exitEdge - from.x) * EXIT_MS_PER_STAGE) : 0,
    entryMs: to ? Math.round(Math.abs(to.x - entryEdge) * ENTRY_MS_PER_STAGE) : 0,
  };
}
