const { readFileSync } = require('node:fs');
const path = require('node:path');

const { unstableBeforeAssetSerializationDebugIdPlugin: withDebugId } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

const publicEnvKeys = require('./packages/constants/public-env-keys.json');
const { splitExport } = require('./scripts/start-code');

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
  ['direct-imports', 'list-patch', 'router-patch'].map((name) =>
    readFileSync(require.resolve(`./scripts/${name}`), 'utf8'),
  ),
]);

// A module runs when something of it is first used. One that is imported for its effect needs a bare import.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.transformer.minifierPath = require.resolve('./scripts/minify');

/**
 * What libraries bring along and the app never runs, by the library that asks for it. Only browsers do without: a
 * phone loads its code from the device, and its release build holds what was tried in the debug build.
 */
const NEVER_RUN_ON_WEB = {
  // Gestures of old browsers.
  'react-native-gesture-handler': /\/web_hammer\//,
  // A check for developers. What comes and goes fades, slides or zooms.
  'react-native-reanimated':
    /\/scripts\/validate-worklets-version$|\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch)\.web\.js$/,
  // Other navigators than ours: the tabs are those of expo-router/ui. The list of all routes is switched off.
  // Toolbars of iOS; colour arithmetic for the router's own header, where it is transparent or has a search field.
  'expo-router':
    /^(\.\/(layouts\/(Tabs|experimental-stack)|standard-navigation|views\/(use)?Sitemap)|\.\/toolbar|color|\.\/HeaderSearchBar)$/,
  // Pictures have no placeholders of this kind.
  'expo-image': /\/thumbhash\/thumbhash$|^\.\/decode$/,
  // No list is laid out as masonry.
  '@shopify/flash-list': /\/MasonryLayoutManager$/,
  // No text formats its numbers or dates by a "::" pattern.
  '@formatjs/icu-messageformat-parser': /icu-skeleton-parser$/,
  // Nothing is drawn on a server or streamed.
  '@tanstack/query-core': /\/(hydration|streamedQuery)\.js$/,
  '@tanstack/react-query': /\/HydrationBoundary\.js$/,
  // Lists are animated by Reanimated.
  'react-native-web': /\/Animated(Flat|Section)List$/,
  // A browser reads the transforms of a drawing by itself. No drawing is read from a text, or takes presses.
  'react-native-svg': /^\.\/(transform(ToRn)?|xml)$|\/SvgTouchableMixin$/,
};

/** Smaller files in the place of what a library would load at every start of the web app. */
const STAND_INS_ON_WEB = {
  'expo-router': {
    // Its error page only asks whether it stands in such tabs.
    '../react-navigation/bottom-tabs':
      'node_modules/expo-router/build/react-navigation/bottom-tabs/utils/BottomTabBarHeightContext.js',
    // The router lets no layout say what shows while a screen's code is fetched.
    './views/SuspenseFallback': 'src/components/app-shell/SuspenseFallback.tsx',
  },
  '@supabase/auth-js': {
    './lib/webauthn': 'src/lib/supabase/noPasskeys.ts',
    tslib: 'src/lib/supabase/restOf.ts',
  },
  '@supabase/supabase-js': {
    '@supabase/realtime-js': 'src/lib/supabase/noRealtime.ts',
    '@supabase/storage-js': 'src/lib/supabase/lateClients.ts',
    '@supabase/functions-js': 'src/lib/supabase/lateClients.ts',
  },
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

/** The home tab and the way to it. The router reads the layouts of all screens before it draws the first. */
const FIRST_SCREENS = /^src\/routes\/((.+\/)?_layout|index|\(tabs\)\/home\/index)\.tsx$/;

splitExport(config, FIRST_SCREENS, 'src/components/home/feed/HomeFeed.tsx');

module.exports = config;
