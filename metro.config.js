const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const { unstableBeforeAssetSerializationDebugIdPlugin: withDebugId } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');

const publicEnvKeys = require('./packages/constants/public-env-keys.json');
const { splitByScreen } = require('./scripts/split-by-screen');

/** Crash reports find the source map of a phone's bundle by an id in both. The web build has no source maps. */
const markForCrashReports = (bundle) =>
  bundle.graph.transformOptions.platform === 'web' ? bundle.premodules : withDebugId(bundle);

const config = getDefaultConfig(__dirname, {
  unstable_beforeAssetSerializationPlugins: [markForCrashReports],
});

// Transformed files carry the settings of the web build, and where the design system defines what. A cached one
// must not outlive a change of these.
config.cacheVersion = JSON.stringify([
  publicEnvKeys.map((key) => process.env[key] ?? ''),
  readFileSync(path.join(__dirname, 'src/components/design-system/index.ts'), 'utf8'),
]);

/** What libraries bring along and the app never runs: gestures of old browsers, a check for developers. */
const NEVER_RUN = /\/web_hammer\/|^react-native-reanimated\/scripts\/validate-worklets-version$/;

config.resolver.resolveRequest = (context, name, platform) => {
  if (!context.dev && NEVER_RUN.test(name)) return { type: 'empty' };
  if (name === '@supabase/realtime-js') {
    return { type: 'sourceFile', filePath: path.join(__dirname, 'src/lib/supabase/noRealtime.ts') };
  }
  return context.resolveRequest(context, name, platform);
};

/** The home tab and the way to it. The router reads the layouts of all screens before it draws the first. */
const FIRST_SCREENS = /^src\/routes\/((.+\/)?_layout|index|\(tabs\)\/home\/index)\.tsx$/;

const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (entryPoint, preModules, graph, options) => {
  const output = await serialize(entryPoint, preModules, graph, options);
  if (!output.artifacts) return output;
  const sources = new Map(
    [...graph.dependencies.values()].map((module) => [
      options.createModuleId(module.path),
      {
        file: path.relative(__dirname, module.path),
        lazy: [...module.dependencies.values()].map(({ data }) => Boolean(data.data.asyncType)),
      },
    ]),
  );
  const { artifacts, start } = splitByScreen(output.artifacts, sources, (file) => FIRST_SCREENS.test(file));
  if (start) {
    mkdirSync(path.join(__dirname, '.cache'), { recursive: true });
    writeFileSync(path.join(__dirname, '.cache/start-code.json'), JSON.stringify(start));
  }
  return { ...output, artifacts };
};

module.exports = config;
