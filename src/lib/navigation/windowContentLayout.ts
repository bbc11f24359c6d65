export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What covers the window, as a platform reports it. */
export interface WindowGeometry {
  width: number;
  height: number;
  statusBar: Rectangle;
  occlusions: readonly Rectangle[];
}

export interface WindowContentLayout {
  headerTopInset: number;
  contentInsets: Insets;
  /** For bars and controls at the bottom. */
  bottomInsets: Insets;
  /** Top inset of vertical scroll indicators. */
  indicatorTop: number;
  /** Whether the status bar runs down a side of the window. */
  sideStatus: boolean;
  /** Where a vertical navigation rail has room. */
  sideNavigation: { side: 'left' | 'right'; width: number; top: number; bottom: number } | null;
}

type Size = Pick<Rectangle, 'width' | 'height'>;

const HEADER_TOP = 16;
const NEAR_BOTTOM = 100;
const RAIL_GAP = 12;
const RAIL_WIDTH = 64;
const RAIL_HEIGHT = 332;

export const isDuoDevice = (platform: string, deviceId: string): boolean =>
  platform === 'ios' && deviceId === 'iPhone19,4';

const bottomEdge = ({ y, height }: Rectangle) => y + height;

function runsDownASide(strip: Rectangle, window: Size, insets: Insets): boolean {
  if (strip.width <= 0 || strip.height <= strip.width || strip.height >= window.height) return false;
  const left = insets.left > 0 && strip.x <= 1 && strip.width <= insets.left + 1;
  const right =
    insets.right > 0 && strip.x + strip.width >= window.width - 1 && strip.width <= insets.right + 1;
  return left || right;
}

/** How header, content and indicators are placed in the window. Without a side status: by its insets. */
export function getWindowContentLayout(
  geometry: WindowGeometry | null,
  window: Size,
  insets: Insets,
  isDuo = false,
): WindowContentLayout {
  const fits =
    !!geometry &&
    Math.abs(geometry.width - window.width) < 1 &&
    Math.abs(geometry.height - window.height) < 1;
  const strips = geometry ? [geometry.statusBar, ...geometry.occlusions] : [];
  if (!fits || !strips.some((strip) => runsDownASide(strip, window, insets))) {
    return {
      headerTopInset: insets.top,
      contentInsets: insets,
      bottomInsets: insets,
      indicatorTop: insets.top,
      sideStatus: false,
      sideNavigation: null,
    };
  }

  const headerTopInset = Math.max(insets.top, HEADER_TOP);
  if (isDuo) {
    return {
      headerTopInset,
      contentInsets: insets,
      bottomInsets: insets,
      indicatorTop: insets.top,
      sideStatus: true,
      sideNavigation: railBeside(strips, window, insets),
    };
  }
  const withoutSides = { ...insets, left: 0, right: 0 };
  const hasBottomStrip = strips.some(
    (strip) =>
      strip.width > 0 &&
      strip.height > 0 &&
      strip.y < window.height &&
      bottomEdge(strip) > window.height - insets.bottom - NEAR_BOTTOM,
  );
  return {
    headerTopInset,
    contentInsets: withoutSides,
    bottomInsets: hasBottomStrip ? insets : withoutSides,
    indicatorTop: Math.max(insets.top, ...strips.map(bottomEdge)),
    sideStatus: true,
    sideNavigation: null,
  };
}

function railBeside(
  strips: readonly Rectangle[],
  window: Size,
  insets: Insets,
): WindowContentLayout['sideNavigation'] {
  const side = insets.right > 0 ? 'right' : 'left';
  const width = insets[side];
  const inBand = strips.filter((strip) =>
    side === 'right' ? strip.x + strip.width > window.width - width : strip.x < width,
  );
  const top = Math.max(insets.top, ...inBand.map(bottomEdge));
  const bottom = Math.max(insets.bottom, RAIL_GAP);
  if (width < RAIL_WIDTH || window.height - bottom - top < RAIL_HEIGHT) return null;
  return { side, width, top: top + RAIL_GAP, bottom };
}
