const { readFileSync } = require('node:fs');
const path = require('node:path');

const {
  unstableBeforeAssetSerializationDebugIdPlugin: withDebugId,
  withSentryResolver,
} = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

const publicEnvKeys = require('./packages/constants/public-env-keys.json');
const { splitExport } = require('./scripts/web-build/start-code');

/** Crash reports find the source map of a phone's bundle by an id in both. The web build has no source maps. */
const markForCrashReports = (bundle) =>
  bundle.graph.transformOptions.platform === 'web' ? bundle.premodules : withDebugId(bundle);

const config = getDefaultConfig(__dirname, {
  unstable_beforeAssetSerializationPlugins: [markForCrashReports],
});

// Transformed files carry the settings of the web build, and the work of our own plugins. A cached one must not
// outlive a change of these.
config.cacheVersion = JSON.stringify([
  publicEnvKeys.filter((key) => process.env[key]).map((key) => [key, process.env[key]]),
  ['direct-imports', 'list-patch', 'router-patch', 'web-patch'].map((name) =>
    readFileSync(require.resolve(`./scripts/web-build/${name}`), 'utf8'),
  ),
]);

// The small fonts of the web build.
config.resolver.assetExts.push('woff2');

// A module runs when something of it is first used. One that is imported for its effect needs a bare import.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.transformer.minifierPath = require.resolve('./scripts/web-build/minify');

/*
 * The two tables shorten the start of the web app alone: a phone loads its code from the device, and its release build
 * holds what was tried in the debug build. In brackets stands what an entry saves of the 500 KB that a start sends.
 * One that has stopped working, as after a library's update, shows in the figure that `npm run check:start` prints.
 */

/** What libraries bring along and the app never runs, by the library that asks for it. */
const NEVER_RUN_ON_WEB = {
  // Lists are animated by Reanimated (15 KB).
  'react-native-web': /\/Animated(Flat|Section)List$/,
  // A check for developers (8 KB).
  'react-native-reanimated': /\/scripts\/validate-worklets-version$/,
  // Toolbars of iOS; colour arithmetic for the router's own header, where it is transparent or has a search field.
  // Other navigators than ours, as the tabs are those of expo-router/ui (15 KB).
  'expo-router':
    /^(\.\/(toolbar|HeaderSearchBar|layouts\/(Tabs|experimental-stack)|standard-navigation)|color)$/,
  // A browser reads the transforms of a drawing by itself. No drawing is read from a text, or takes presses (9 KB).
  'react-native-svg': /^\.\/(transform(ToRn)?|xml)$|\/SvgTouchableMixin$/,
};

/** Our own files in the place of a library's. */
const STAND_INS_ON_WEB = {
  '@supabase/supabase-js': {
    // There are no live channels (14 KB); files and functions load with their first call (9 KB).
    '@supabase/realtime-js': 'src/lib/supabase/noRealtime.ts',
    '@supabase/storage-js': 'src/lib/supabase/lateClients.ts',
    '@supabase/functions-js': 'src/lib/supabase/lateClients.ts',
  },
  // These two save nothing. Without the first a late screen stays blank; without the second a screen that was left
  // stays in memory, as `npm run walk:random` tells.
  'expo-router': { './views/SuspenseFallback': 'src/components/app-shell/SuspenseFallback.tsx' },
  'react-native-web': { '../../modules/useHover': 'src/lib/platform/noHover.ts' },
};

const libraryOf = (file) => /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file.replaceAll(path.sep, '/'))?.[1];

config.resolver.resolveRequest = (context, name, platform) => {
  // Fast Refresh looks at all that a module offers, so nothing is left out during development.
  const library = platform === 'web' && !context.dev ? libraryOf(context.originModulePath) : undefined;
  if (NEVER_RUN_ON_WEB[library]?.test(name)) return { type: 'empty' };
  const standIn = STAND_INS_ON_WEB[library]?.[name];
  if (standIn) return { type: 'sourceFile', filePath: path.join(__dirname, standIn) };
  return context.resolveRequest(context, name, platform);
};

// What phones would carry for nothing: replays of a browser's pages, and a symbol font for the router's native tabs.
config.resolver = withSentryResolver(config).resolver;
process.env.EXPO_ROUTER_DISABLE_NATIVE_TABS_MD ??= '1';

/** The home tab and the way to it. The router reads the layouts of all screens before it draws the first. */
const FIRST_SCREENS = /^src\/routes\/((.+\/)?_layout|index|\(tabs\)\/home\/index)\.tsx$/;

splitExport(config, FIRST_SCREENS, {
  begins: 'src/begin.web.ts',
  follows: 'src/components/home/feed/HomeFeed.tsx',
});

module.exports = config;
