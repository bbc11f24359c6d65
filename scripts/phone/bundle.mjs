import { execFile } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

import { forgetSettings, ROOT } from '../web-build/web-build.mjs';

/** Runs a program and resolves to its output; fails if the program does. */
export async function run(name, program, args, env) {
  const options = { cwd: ROOT, env: { ...process.env, CI: '1', ...env }, maxBuffer: 1e8 };
  try {
    const { stdout } = await promisify(execFile)(program, args, options);
    console.log(`✓ ${name}`);
    return stdout;
  } catch ({ stdout, stderr }) {
    process.exitCode = 1;
    console.log(`✗ ${name}\n${stdout}\n${stderr}`);
  }
}

/** Exports the app for this system as the simulated phone takes it. Gives the bundle's file, unless it failed. */
export async function exportBundle(system) {
  forgetSettings();
  const output = join(ROOT, '.cache/phone', system);
  const said = await run(
    `${system}: export`,
    process.execPath,
    [
      'node_modules/expo/bin/cli',
      'export',
      `--platform=${system}`,
      '--no-bytecode',
      // As in a build for phones, whose compiler makes it small.
      '--no-minify',
      `--output-dir=${output}`,
    ],
    { EXPO_OVERRIDE_METRO_CONFIG: join(ROOT, 'scripts/phone/metro.config.js') },
  );
  if (said === undefined) return;
  const folder = join(output, '_expo/static/js', system);
  return join(
    folder,
    readdirSync(folder).find((file) => file.endsWith('.js')),
  );
}
