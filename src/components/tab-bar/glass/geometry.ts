import { GLASS_TAB_BAR_EXPANDED_HEIGHT } from '../tabBarMetrics';

const EXPANDED_HEIGHT = GLASS_TAB_BAR_EXPANDED_HEIGHT;
const MINIMIZED_HEIGHT = 40;
const MINIMIZED_INSET = 34;
const BAR_MARGIN = 12;
const RAIL_MARGIN = 4;
const HIGHLIGHT_EXPANDED = 46;
const HIGHLIGHT_MINIMIZED = 35;
export const ROW_PADDING = 4;

interface BarFrame {
  isRail: boolean;
  /** The width that the bar has to itself, margins included. */
  width: number;
  tabCount: number;
}

export function between(progress: number, from: number, to: number): number {
  'worklet';
  return from + (to - from) * Math.min(Math.max(progress, 0), 1);
}

export function highlightHeight(progress: number): number {
  'worklet';
  return between(progress, HIGHLIGHT_EXPANDED, HIGHLIGHT_MINIMIZED);
}

/** The bar at a progress from 0, expanded, to 1, minimized. A rail never minimizes. */
export function barShape({ isRail, width, tabCount }: BarFrame, progress: number) {
  'worklet';
  if (isRail) {
    const height = tabCount * EXPANDED_HEIGHT + 2 * ROW_PADDING;
    return { height, margin: RAIL_MARGIN, radius: width / 2 - RAIL_MARGIN, slot: EXPANDED_HEIGHT };
  }
  const height = between(progress, EXPANDED_HEIGHT, MINIMIZED_HEIGHT);
  const margin = BAR_MARGIN + between(progress, 0, MINIMIZED_INSET);
  return { height, margin, radius: height / 2, slot: (width - 2 * margin - 2 * ROW_PADDING) / tabCount };
}

/** The highlight at a position that is counted in tabs. */
export function pillShape(frame: BarFrame, progress: number, position: number) {
  'worklet';
  const bar = barShape(frame, progress);
  const height = highlightHeight(frame.isRail ? 0 : progress);
  const along = ROW_PADDING + bar.slot * position;
  return frame.isRail
    ? {
        height,
        width: frame.width - 2 * (RAIL_MARGIN + ROW_PADDING),
        x: ROW_PADDING,
        y: along + (bar.slot - height) / 2,
      }
    : { height, width: bar.slot, x: along, y: (bar.height - height) / 2 };
}

/** The position, counted in tabs, of a finger at this distance along the bar. */
export function scrubPosition(frame: BarFrame, progress: number, distance: number): number {
  'worklet';
  const position = (distance - ROW_PADDING) / barShape(frame, progress).slot - 0.5;
  return Math.min(Math.max(position, 0), frame.tabCount - 1);
}
