import { clamp } from '@korvanta/utils/clamp';

export interface GuidePagerState {
  /** The page shown, or last jumped to. */
  displayStep: number;
  /** Where the shopper has come to rest; this is what gets reported. */
  settledStep: number;
}

export function jumpGuidePagerStep(step: number, count: number): GuidePagerState {
  const within = clamp(step, 0, count - 1);
  return { displayStep: within, settledStep: within };
}

export function getDynamicGuideStepIndex(offset: number, pageWidth: number, count: number): number {
  return pageWidth > 0 ? jumpGuidePagerStep(Math.round(offset / pageWidth), count).displayStep : 0;
}

export function applyGuidePagerEvent(
  state: GuidePagerState,
  offset: number,
  pageWidth: number,
  count: number,
  settled: boolean,
): GuidePagerState {
  const displayStep = getDynamicGuideStepIndex(offset, pageWidth, count);
  return { displayStep, settledStep: settled ? displayStep : state.settledStep };
}
