/*
 * Draws a gallery of icons gathered from two modules, one row for each module, then a row of
 * special cases: two icons with a fill and one looked up by name. The lists are built from the
 * modules' exports, so a new icon appears with no change here.
 */
import type { ComponentType } from 'react';

import * as registry from '../iconRegistry';
import * as icons from '../icons';
import { ExampleRow, ExampleStack } from './exampleParts';
import { greys } from '../greys';

type Drawing = ComponentType<{ size?: number; color?: string }>;

/** One drawing for each component: aliases of the same icon are left out. */
function drawingsOf(module: object): [string, Drawing][] {
  // Keyed by component, so the first name found wins. The map is new for each call, so an icon
  // that both modules export still shows in both rows.
  const seen = new Map<unknown, string>();
  for (const [name, icon] of Object.entries(module)) {
    // Lower-case exports are not components, and Icon needs a name to draw, so it gets its own
    // place in the last row.
    if (/^[A-Z]/.test(name) && name !== 'Icon' && !seen.has(icon)) seen.set(icon, name);
  }
  return [...seen].map(([icon, name]) => [name, icon as Drawing]);
}

const FAMILIES = [drawingsOf(icons), drawingsOf(registry)];

export default function IconsExample() {
  return (
    <ExampleStack gap={24}>
      {FAMILIES.map((drawings, family) => (
        <ExampleRow key={family}>
          {drawings.map(([name, Drawing]) => (
            <Drawing key={name} size={28} color={greys.ink} />
          ))}
        </ExampleRow>
      ))}
      <ExampleRow>
        <icons.Heart size={28} color="#EF4444" fill="#EF4444" />
        <icons.Star size={28} color="#F59E0B" fill="#F59E0B" />
        <registry.Icon name="Ruler" size={28} />
      </ExampleRow>
    </ExampleStack>
  );
}
