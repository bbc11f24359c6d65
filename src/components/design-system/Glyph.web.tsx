import { createElement, type ReactNode } from 'react';

import type { GlyphProps, GlyphShapes } from './Glyph';

const STYLE = { flexShrink: 0 };
const drawings = new WeakMap<GlyphShapes, ReactNode>();

/** The shapes inherit their stroke, so one set of elements serves every size and colour. */
function drawingOf(shapes: GlyphShapes): ReactNode {
  if (!drawings.has(shapes)) {
    const elements = shapes.map(([tag, { stroke: _stroke, strokeWidth: _width, ...shape }], key) =>
      createElement(tag, { ...shape, key }),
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
      {drawingOf(shapes)}
    </svg>
  );
}
