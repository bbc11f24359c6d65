// npm run check:android-start: names what the Android app runs before its first screen, the largest parts first.
import { exportBundle } from './phone/bundle.mjs';
import { pass } from './phone/clock.mjs';
import { start } from './phone/phone.mjs';
import { findProvidedModules } from './phone/provided-modules.mjs';
import { noteModules, runModules } from './phone/run-modules.mjs';
import { seenTexts } from './phone/screen.mjs';
import { describePart, partsOf } from './web-build/start-code.js';

const MOST_PARTS = 40;

const bundle = await exportBundle('android');
if (!bundle) process.exit(1);
noteModules();
await start(bundle, await findProvidedModules('android'));
while (seenTexts().length === 0) await pass(1);

const parts = partsOf(runModules);
const size = parts.reduce((total, part) => total + part.size, 0);
console.log(
  `Before the first screen ${runModules.length} modules run, ${size.toFixed(0)} KB as they are written:`,
);
console.log(parts.slice(0, MOST_PARTS).map(describePart).join('\n'));
process.exit();
