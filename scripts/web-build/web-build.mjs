import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));
const SOURCES = [
  'src',
  'packages',
  'assets',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'scripts/web-build',
  'package-lock.json',
  'tsconfig.json',
];
/** Expo reads these by itself, unless `EXPO_NO_DOTENV` forbids it. */
const SETTINGS = ['.env', '.env.production', '.env.local', '.env.production.local'];
const SETTING_KEYS = JSON.parse(readFileSync(join(ROOT, 'packages/constants/public-env-keys.json'), 'utf8'));
const STAMP = join(ROOT, '.cache', 'web-build');

/**
 * From here on this process and those that it starts know no address but the development backend's: whatever presses
 * buttons by itself signs up, posts and deletes, and must not do so at the services in somebody's `.env`.
 */
export function forgetSettings() {
  process.env.EXPO_NO_DOTENV = '1';
  for (const key of SETTING_KEYS) delete process.env[key];
}

function* filesBelow(path) {
  if (!existsSync(path)) return;
  try {
    for (const name of readdirSync(path).sort()) yield* filesBelow(join(path, name));
  } catch {
    yield path;
  }
}

/** Changes with every source of the web build, and with the settings that are built into it. */
function fingerprint() {
  const hash = createHash('sha256');
  for (const source of process.env.EXPO_NO_DOTENV === '1' ? SOURCES : [...SOURCES, ...SETTINGS]) {
    for (const file of filesBelow(join(ROOT, source))) {
      if (/\.test\.tsx?$/.test(file)) continue;
      hash.update(file.slice(ROOT.length)).update(readFileSync(file));
    }
  }
  hash.update(JSON.stringify(SETTING_KEYS.map((key) => process.env[key] ?? null)));
  return hash.digest('hex');
}

/**
 * Exports the app that lies in a folder for browsers. Prints what went wrong, and returns whether all went well.
 */
export function exportWeb(folder, output) {
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [join(ROOT, 'node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', output],
    {
      cwd: folder,
      env: { ...process.env, CI: '1', EXPO_IMAGE_UTILS_NO_SHARP: '1' },
      encoding: 'utf8',
      maxBuffer: 1e8,
    },
  );
  if (status !== 0) console.error(`${stdout}\n${stderr}`);
  return status === 0;
}

/**
 * Builds the web app into `dist`, unless the one that lies there is of the same sources and settings. Returns whether
 * there is one. Only who serves it to a person builds it with settings.
 */
export function buildWeb({ withSettings = false } = {}) {
  if (!withSettings) forgetSettings();
  const current = fingerprint();
  if (
    existsSync(join(ROOT, 'dist/index.html')) &&
    existsSync(STAMP) &&
    readFileSync(STAMP, 'utf8') === current
  )
    return true;
  console.log('Building the web app (about a minute, the first time) …');
  // A build that is broken off must not pass for the last one.
  rmSync(STAMP, { force: true });
  if (!exportWeb(ROOT, 'dist')) return false;
  mkdirSync(join(ROOT, '.cache'), { recursive: true });
  writeFileSync(STAMP, current);
  return true;
}
