import { type CSSProperties, type PropsWithChildren, type RefObject, useEffect, useEffectEvent } from 'react';

interface Size {
  width: number;
  height: number;
}

interface ListCellProps extends PropsWithChildren {
  ref: RefObject<HTMLDivElement | null>;
  style: CSSProperties;
  onLayout: (event: { nativeEvent: { layout: Size } }) => void;
}

/** At each change a browser goes over all rows that are drawn, seen or not. */
export const LONGEST_DRAW_DISTANCE = 700;

/** For what a row may draw past its edges: shadows, the burst of a heart. */
const OVERHANG = '100px';

const CONTAINED = {
  display: 'flex',
  // With "paint" a browser skips rows far from the window. One that knows no margin would cut what hangs over.
  contain: CSS.supports('overflow-clip-margin', OVERHANG) ? 'layout style paint' : 'layout style',
  overflowClipMargin: OVERHANG,
} as CSSProperties;

const sizeListeners = new WeakMap<Element, (size: Size) => void>();
const sizes = new ResizeObserver((changes) => {
  for (const { target, contentRect } of changes) sizeListeners.get(target)?.(contentRect);
});

/** A plain element. A view would tell each new size in a task of its own, after measuring all that stands around it. */
export function ListCell({ ref, style, onLayout, children }: ListCellProps) {
  const tellSize = useEffectEvent((layout: Size) => onLayout({ nativeEvent: { layout } }));
  useEffect(() => {
    const cell = ref.current;
    if (!cell) return;
    sizeListeners.set(cell, (size) => tellSize(size));
    sizes.observe(cell);
    return () => sizes.unobserve(cell);
  }, [ref]);

  return (
    <div ref={ref} style={{ ...style, ...CONTAINED }}>
      {children}
    </div>
  );
}
