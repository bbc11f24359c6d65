// npm run check:phone -- [android|ios] [address …]: exports the bundles of both systems, or of this one, and walks
// through the whole app, or these addresses, on a phone that is simulated in Node. Fails as `phone/walk.mjs` and
// `phone/walk-starts.mjs` say, and when a bundle does not compile for the phone's engine.
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { missingRoutes } from './phone/addresses.mjs';
import { exportBundle, run } from './phone/bundle.mjs';
import { findProvidedModules } from './phone/provided-modules.mjs';
import { ROOT } from './web-build/web-build.mjs';

const COMPILERS = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

const compile = (system, bundle) =>
  run(`${system}: compile`, join(ROOT, 'node_modules/hermes-compiler/hermesc', COMPILERS[process.platform]), [
    // Optimising takes most of the compiler's time, and finds no fault.
    ...['-emit-binary', '-O0', '-w', '-out', `${bundle}.hbc`, bundle],
  ]);

async function walk(system, bundle, addresses) {
  const modules = join(ROOT, '.cache/phone', `${system}-modules.json`);
  writeFileSync(modules, JSON.stringify(await findProvidedModules(system)));
  const runWalk = async (name, script, shopper) => {
    const args = ['--import', 'tsx', `scripts/phone/${script}.mjs`, bundle, modules, shopper, ...addresses];
    const said = await run(`${system}: ${name}`, process.execPath, args, { PHONE: system });
    if (said) console.log(said);
  };
  const walks = [
    ['the walk of a guest', 'walk', ''],
    ['the walk of an admin', 'walk', 'admin'],
  ];
  // An iPhone ends the process with the app.
  if (system === 'android' && addresses.length === 0) {
    walks.push(
      ['the starts of a guest', 'walk-starts', ''],
      ['the starts of a member', 'walk-starts', 'mia'],
    );
  }
  await Promise.all(walks.map((each) => runWalk(...each)));
}

const [first, ...others] = process.argv.slice(2);
const systems = ['android', 'ios'].includes(first) ? [first] : ['android', 'ios'];
const addresses = systems.length === 1 ? others : [first, ...others].filter(Boolean);

const missing = missingRoutes();
if (missing.length > 0) {
  console.error(`No address in scripts/phone/addresses.mjs opens ${missing.join(', ')}`);
  process.exitCode = 1;
}
const checks = [];
const transforms = mkdtempSync(join(tmpdir(), 'korvanta-transforms-'));
process.env.SHARED_TRANSFORMS = transforms;
for (const system of systems) {
  const bundle = await exportBundle(system);
  if (!bundle) continue;
  // While the next one is made.
  checks.push(walk(system, bundle, addresses));
  if (system === 'android') checks.push(compile(system, bundle));
}
rmSync(transforms, { recursive: true });
await Promise.all(checks);
