import { readdirSync } from 'node:fs';
import path from 'node:path';

import type { FeatureFactory } from '../feature';

/** Every feature file of this folder, in the order of their names. */
export function loadFeatures(): FeatureFactory[] {
  return readdirSync(__dirname)
    .filter((name) => /^(?!index\.)[\w-]+\.ts$/.test(name))
    .sort()
    .map((name) => {
      // eslint-disable-next-line @typescript-eslint/no-require-imports
      const file = require(path.join(__dirname, name)) as { default?: FeatureFactory };
      if (!file.default) throw new Error(`dev-backend/features/${name} has no default export`);
      return file.default;
    });
}
