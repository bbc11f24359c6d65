// npm run check:native-project: reads the Android and iOS projects that app.config.ts describes, without writing them.
import { execFile } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

import type { ExpoConfig } from 'expo/config';
import type { AndroidConfig } from 'expo/config-plugins';

import { NATIVE_MODULES, VENDOR_SETTINGS } from './native-modules';
import { APP_ICON_VARIANTS } from '../src/components/app-icon/appIcons';
import { ANDROID_WIDGET_NAMES, IOS_WIDGET_NAME } from '../src/lib/widgets/layout';

const ROOT = join(__dirname, '..');
const LANGUAGES = ['en', 'es', 'de'];
const modules = Object.entries(NATIVE_MODULES);

type Settings = Record<string, string>;

interface Project {
  config: ExpoConfig;
  manifest: AndroidConfig.Manifest.AndroidManifest['manifest'];
  infoPlist: Record<string, unknown>;
  entitlements: Record<string, string[] | undefined>;
  /** The hosts whose links the app's code expects, under the same settings. */
  hosts: string[];
}

async function readProject(settings: Settings): Promise<Project> {
  const env = { PATH: process.env.PATH, NODE_ENV: 'production' as const, EXPO_NO_DOTENV: '1', ...settings };
  const run = async (...args: string[]) =>
    JSON.parse((await promisify(execFile)(process.execPath, args, { cwd: ROOT, env })).stdout);
  const claimedHosts = `JSON.stringify(require('./src/lib/navigation/claimedHosts.ts').CLAIMED_HOSTS)`;
  const [config, hosts] = await Promise.all([
    run('node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'),
    run('--require', 'tsx/cjs', '--print', claimedHosts),
  ]);
  const { android, ios } = config._internal.modResults;
  return {
    config,
    manifest: android.manifest.manifest,
    infoPlist: ios.infoPlist,
    entitlements: ios.entitlements,
    hosts,
  };
}

/** Gradle merges these into the app's manifest. What a vendor's compiled library adds cannot be seen here. */
function manifestsOfLibraries(): string[] {
  const packages = ['.', 'node_modules/expo'].flatMap((folder) =>
    Object.keys(JSON.parse(readFileSync(join(ROOT, folder, 'package.json'), 'utf8')).dependencies),
  );
  return packages
    .map((name) => join(ROOT, 'node_modules', name, 'android/src/main/AndroidManifest.xml'))
    .filter(existsSync)
    .map((file) => readFileSync(file, 'utf8'));
}

const permissionsOfLibraries = () =>
  manifestsOfLibraries()
    .flatMap((manifest) => [...manifest.matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g)])
    .map((match) => String(match[1]));

function differences(what: string, found: string[], wanted: string[]): string[] {
  const lacking = (list: string[], other: string[]) =>
    [...new Set(list)].filter((each) => !other.includes(each));
  return [
    ...lacking(wanted, found).map((each) => `${what}: ${each} is missing`),
    ...lacking(found, wanted).map((each) => `${what}: ${each} is not expected`),
  ];
}

function linkFaults({ manifest, entitlements, hosts }: Project): string[] {
  const android = (manifest.application?.[0]?.activity ?? [])
    .flatMap((activity) => activity['intent-filter'] ?? [])
    .filter((filter) => filter.$?.['android:autoVerify'] === 'true')
    .flatMap((filter) => filter.data ?? [])
    .map(({ $ }) => `${$['android:scheme']}://${$['android:host']}`);
  const ios = entitlements['com.apple.developer.associated-domains'] ?? [];
  return [
    ...differences(
      'Android link',
      android,
      hosts.map((host) => `https://${host}`),
    ),
    ...differences(
      'iOS link',
      ios,
      hosts.map((host) => `applinks:${host}`),
    ),
  ];
}

/** The launcher shows the app once, and can show it with each of its icons. */
function iconFaults({ manifest }: Project): string[] {
  const { activity = [], 'activity-alias': aliases = [] } = manifest.application?.[0] ?? {};
  const entries = [...activity, ...aliases]
    .filter((entry) => JSON.stringify(entry).includes('category.LAUNCHER'))
    .map(({ $ }) => `${$?.['android:name']} ${$?.['android:enabled'] === 'false' ? 'off' : 'on'}`);
  return differences('Launcher entry', entries, [
    '.LauncherIconPrimary on',
    ...APP_ICON_VARIANTS.map(({ name }) => `.LauncherIcon${name} off`),
  ]);
}

function permissionFaults({ manifest }: Project): string[] {
  const entries = (manifest['uses-permission'] ?? []).map(({ $ }) => $);
  const blocked = entries
    .filter((entry) => entry['tools:node'] === 'remove')
    .map((entry) => entry['android:name']);
  const found = [...entries.map((entry) => entry['android:name']), ...permissionsOfLibraries()]
    .filter((name) => !blocked.includes(name))
    .map((name) => name.replace('android.permission.', ''));
  return differences(
    'Android permission',
    found,
    modules.flatMap(([, { permissions = [] }]) => permissions),
  );
}

function textFaults({ config, infoPlist }: Project): string[] {
  const wanted = modules.flatMap(([, { texts = [] }]) => texts);
  const keysOf = (texts: object) =>
    Object.entries(texts).flatMap(([key, text]) => (key.endsWith('UsageDescription') && text ? [key] : []));
  const locales = config.locales as Record<string, { ios?: object } | undefined>;
  return [
    ...differences('iOS language', (infoPlist.CFBundleLocalizations ?? []) as string[], LANGUAGES),
    ...differences('iOS permission text', keysOf(infoPlist), wanted),
    ...LANGUAGES.flatMap((language) =>
      differences(`iOS permission text (${language})`, keysOf(locales[language]?.ios ?? {}), wanted),
    ),
  ];
}

function pluginFaults({ config }: Project, hasAccounts: boolean): string[] {
  const found = (config.plugins ?? []).map((plugin) => String([plugin].flat()[0]));
  const wanted = modules.filter(([, { plugin }]) => plugin === 'always' || (plugin && hasAccounts));
  return differences(
    'Plugin',
    found,
    wanted.map(([name]) => name),
  );
}

function widgetFaults({ config, manifest, infoPlist, entitlements }: Project): string[] {
  const found = (manifest.application?.[0]?.receiver ?? []).flatMap(
    ({ $ }) => /Widget_(\w+)Receiver$/.exec($['android:name'])?.[1] ?? [],
  );
  const group = String(infoPlist.Voltra_AppGroupIdentifier);
  return [
    ...differences('Android widget', found, Object.values(ANDROID_WIDGET_NAMES)),
    ...differences('iOS widget', (infoPlist.Voltra_WidgetIds ?? []) as string[], [IOS_WIDGET_NAME]),
    ...differences('iOS group', (entitlements['com.apple.security.application-groups'] ?? []) as string[], [
      group,
    ]),
  ];
}

/** Libraries that share files by Android's own provider need their authority in the app's, which is the only one. */
function sharedFileFaults({ manifest }: Project): string[] {
  const name = 'androidx.core.content.FileProvider';
  const [application] = manifest.application as { provider?: { $: Record<string, string> }[] }[];
  const authorities = (application?.provider ?? [])
    .filter(({ $ }) => $['android:name'] === name)
    .flatMap(({ $ }) => $['android:authorities']?.split(';'));
  return manifestsOfLibraries()
    .flatMap((library) => [...library.matchAll(/<provider[^>]*>/g)].map(([tag]) => tag))
    .filter((tag) => tag.includes(`"${name}"`))
    .flatMap((tag) => /android:authorities="([^"]+)"/.exec(tag)?.[1] ?? [])
    .filter((authority) => !authorities.includes(authority))
    .map((authority) => `Shared files: ${authority} is missing`);
}

function privacyFaults({ config, manifest, infoPlist }: Project, hasAccounts: boolean): string[] {
  const application = manifest.application?.[0];
  const isOff = (name: string) =>
    infoPlist[`Facebook${name}`] === false &&
    application?.['meta-data']?.some(
      ({ $ }) => $['android:name'] === `com.facebook.sdk.${name}` && $['android:value'] === 'false',
    );
  const transport = infoPlist.NSAppTransportSecurity as { NSAllowsArbitraryLoads?: boolean } | undefined;
  return Object.entries({
    'Meta logs events by itself': hasAccounts && !isOff('AutoLogAppEventsEnabled'),
    'Meta collects ad ids unasked': hasAccounts && !isOff('AdvertiserIDCollectionEnabled'),
    'The app asks to track, and tells iOS that it does not':
      infoPlist.NSUserTrackingUsageDescription && !config.ios?.privacyManifests?.NSPrivacyTracking,
    'The upload token is built into the app': JSON.stringify(config).includes(
      String(VENDOR_SETTINGS.SENTRY_AUTH_TOKEN),
    ),
    'Android allows plain http': application?.$['android:usesCleartextTraffic'] === 'true',
    'iOS allows plain http': transport?.NSAllowsArbitraryLoads,
  }).flatMap(([fault, isSo]) => (isSo ? [fault] : []));
}

async function check(name: string, settings: Settings): Promise<void> {
  const project = await readProject(settings);
  const faults = [
    linkFaults,
    iconFaults,
    permissionFaults,
    textFaults,
    pluginFaults,
    widgetFaults,
    sharedFileFaults,
    privacyFaults,
  ].flatMap((faultsOf) => faultsOf(project, settings === VENDOR_SETTINGS));
  if (faults.length === 0) return console.log(`${name}: as expected.`);
  console.error(`${name}, app.config.ts differs from scripts/native-modules.ts or claimedHosts.ts:`);
  for (const fault of faults) console.error(`  ${fault}`);
  process.exitCode = 1;
}

void check('Without settings', {});
void check('With all vendor settings', VENDOR_SETTINGS);
