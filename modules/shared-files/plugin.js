// The widgets and the support chat each bring Android's own FileProvider, under an authority of their own. An app can
// hold it only once, so this one serves both: without it the build stops where the manifests are joined.
const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const FILE_PROVIDER = 'androidx.core.content.FileProvider';
const AUTHORITIES = ['voltra.fileprovider', 'im.crisp.client.uploadfileprovider'];
/** What the two share: the widgets' pictures, and what the shopper sends in the chat. */
const PATHS = `<?xml version="1.0" encoding="utf-8"?>
<paths>
  <cache-path name="widget_images" path="." />
  <files-path name="crisp_sdk_attachments" path="im.crisp.client/attachments/" />
</paths>
`;

const provider = {
  $: {
    'android:name': FILE_PROVIDER,
    'android:authorities': AUTHORITIES.map((name) => `\${applicationId}.${name}`).join(';'),
    'android:exported': 'false',
    'android:grantUriPermissions': 'true',
    'tools:replace': 'android:authorities',
  },
  'meta-data': [
    {
      $: {
        'android:name': 'android.support.FILE_PROVIDER_PATHS',
        'android:resource': '@xml/shared_files',
        'tools:replace': 'android:resource',
      },
    },
  ],
};

const withProvider = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const others = (application.provider ?? []).filter(({ $ }) => $['android:name'] !== FILE_PROVIDER);
    application.provider = [...others, provider];
    return mod;
  });

const withPaths = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'shared_files.xml'), PATHS);
      return mod;
    },
  ]);

module.exports = (config) => withPaths(withProvider(config));
