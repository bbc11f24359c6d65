// Brings every picture of assets/icons/alternate into both projects as an icon that the app can switch to.
// An icon that has shipped keeps its alias for ever: replace its picture, never remove it. Whoever chose it has that
// alias as the only way into the app, and would no longer find the app in the launcher.
const { readdirSync } = require('node:fs');
const path = require('node:path');

const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
// The steps one by one: the package's whole plugin would add aliases of its own, which repeat the app's links.
const {
  withAdaptiveIconsGenerator,
} = require('expo-alternate-app-icons/plugin/build/android/withAdaptiveIconsGenerator');
const {
  withAlternateAppIconsGenerator,
} = require('expo-alternate-app-icons/plugin/build/ios/withAlternateAppIconsGenerator');
const {
  withXcodeProjectUpdate,
} = require('expo-alternate-app-icons/plugin/build/ios/withXcodeProjectUpdate');
const { toPascalCase, toSnakeCase } = require('expo-alternate-app-icons/plugin/build/utils');

const LAUNCHER = 'android.intent.category.LAUNCHER';
const ALIAS_PREFIX = '.LauncherIcon';

const aliasOf = (name, icon, isOn) => ({
  $: {
    'android:name': ALIAS_PREFIX + name,
    'android:enabled': String(isOn),
    'android:exported': 'true',
    'android:icon': `@mipmap/${icon}`,
    'android:roundIcon': `@mipmap/${isOn ? 'ic_launcher_round' : icon}`,
    'android:targetActivity': '.MainActivity',
  },
  'intent-filter': [
    {
      action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
      category: [{ $: { 'android:name': LAUNCHER } }],
    },
  ],
});

/** The launcher's entry moves from the activity to one alias for each icon. Links stay with the activity. */
const withLauncherAliases = (config, names) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    activity['intent-filter'] = activity['intent-filter']?.filter(
      ({ category = [] }) => !category.some(({ $ }) => $['android:name'] === LAUNCHER),
    );
    application['activity-alias'] = [
      ...(application['activity-alias'] ?? []).filter(({ $ }) => !$['android:name'].startsWith(ALIAS_PREFIX)),
      aliasOf('Primary', 'ic_launcher', true),
      ...names.map((name) => aliasOf(name, `ic_launcher_${toSnakeCase(name)}`, false)),
    ];
    return mod;
  });

module.exports = function withAppIcons(config) {
  const icons = readdirSync(path.join(config._internal.projectRoot, 'assets/icons/alternate'))
    .filter((file) => file.endsWith('.png'))
    .map((file) => ({
      name: toPascalCase(path.basename(file, '.png')),
      ios: `./assets/icons/alternate/${file}`,
      android: { foregroundImage: `./assets/icons/adaptive/${file}`, backgroundColor: '#FFFFFF' },
    }));
  const names = icons.map(({ name }) => name);
  config = withXcodeProjectUpdate(withAlternateAppIconsGenerator(config, icons), names);
  return withLauncherAliases(withAdaptiveIconsGenerator(config, icons), names);
};
