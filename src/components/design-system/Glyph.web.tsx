import { createElement, type ReactNode } from 'react';

import type { GlyphProps, GlyphShapes } from './Glyph';

const STYLE = { flexShrink: 0 };
const outlines = new WeakMap<GlyphShapes, ReactNode>();
const filled = new WeakMap<GlyphShapes, ReactNode>();

/**
 * The shapes inherit their stroke, so one set of elements serves every size and colour. Lines that are drawn alike
 * become one path, unless they are filled: there they could cut holes into each other.
 */
function drawingOf(shapes: GlyphShapes, isFilled: boolean): ReactNode {
  const drawings = isFilled ? filled : outlines;
  if (!drawings.has(shapes)) {
    const parts = new Map<string | number, { tag: string; look: object; d?: string }>();
    shapes.forEach(([tag, { stroke: _stroke, strokeWidth: _width, key: _key, d, ...look }], place) => {
      const kind = !isFilled && String(d).startsWith('M') && !look.fill ? JSON.stringify(look) : place;
      parts.set(kind, { tag, look, d: d ? `${parts.get(kind)?.d ?? ''}${d}` : undefined });
    });
    const elements = [...parts.values()].map(({ tag, look, d }, key) =>
      createElement(tag, { ...look, d, key }),
    );
    drawings.set(shapes, elements);
  }
  return drawings.get(shapes);
}

/** The browser's own elements: the drawing library would put a component with touch handling around each shape. */
export function Glyph({ shapes, size, color, strokeWidth, fill = 'none' }: GlyphProps) {
  return (
    <svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill={fill}
      color={color}
      stroke={color}
      strokeWidth={strokeWidth}
      style={STYLE}
      aria-hidden
    >
      {drawingOf(shapes, fill !== 'none')}
    </svg>
  );
}
