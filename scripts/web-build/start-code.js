/** What a start loads: written down by the web export, read by `check:start` and `bench:start`. */
const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { promisify } = require('node:util');
const { brotliCompress } = require('node:zlib');

const { splitByScreen } = require('./split-by-screen');

/** The tools of the team, which a shopper loads neither at the start nor beside a later screen. */
const TEAM_CODE = [
  'src/components/admin/',
  'src/lib/admin/',
  'src/components/design-system/catalog/',
  'src/components/design-system/examples/',
  'src/components/popup-workbench/',
  'src/lib/memory/telemetry',
  'src/lib/network-log/entries',
  'src/stores/network-log/capture',
  'src/stores/network-log/buffer-store',
  'src/stores/network-log/settings-store',
];

const isTeamCode = (file) => TEAM_CODE.some((place) => file.startsWith(place));

const startCodeFile = (root) => path.join(root, '.cache/start-code.json');

/** Smaller scripts are quickly packed by who sends them. */
const SMALLEST_PACKED = 100 * 1024;

/** Beside the large scripts lie their packed forms, a tenth smaller than a server makes them while somebody waits. */
const packScripts = (scripts) =>
  Promise.all(
    scripts.map(async (script) => ({
      ...script,
      type: 'br',
      filename: `${script.filename}.br`,
      source: await promisify(brotliCompress)(script.source),
    })),
  );

/**
 * Has Metro's export split by screen; the files that match `firstScreens` are there from the start. Of the `places`,
 * the file `begins` runs first, and what `follows` comes in one piece.
 */
function splitExport({ projectRoot, serializer }, firstScreens, places) {
  const serialize = serializer.customSerializer;
  const isFirstScreen = (file) => firstScreens.test(file);
  serializer.customSerializer = async (entryPoint, preModules, graph, options) => {
    const output = await serialize(entryPoint, preModules, graph, options);
    if (!output.artifacts) return output;
    const sources = new Map(
      [...graph.dependencies.values()].map((module) => [
        options.createModuleId(module.path),
        {
          file: path.relative(projectRoot, module.path).replaceAll(path.sep, '/'),
          lazy: [...module.dependencies.values()].map(({ data }) => Boolean(data.data.asyncType)),
        },
      ]),
    );
    const { artifacts, start } = splitByScreen(output.artifacts, sources, isFirstScreen, {
      ...places,
      isTeamCode,
    });
    if (!start) return { ...output, artifacts };
    const scripts = artifacts.filter(({ type }) => type === 'js');
    const atStart = scripts.filter(({ metadata }) => !metadata.isAsync);
    const list = { scripts: atStart.map(({ filename }) => filename), modules: start };
    mkdirSync(path.dirname(startCodeFile(projectRoot)), { recursive: true });
    writeFileSync(startCodeFile(projectRoot), JSON.stringify(list));
    const large = scripts.filter(
      (script) => atStart.includes(script) || script.source.length > SMALLEST_PACKED,
    );
    return { ...output, artifacts: [...artifacts, ...(await packScripts(large))] };
  };
}

const isOurs = (file) => !file.includes('node_modules/');

/** The library of a file, or its folder of the app. */
function partOf(file) {
  if (!isOurs(file)) return /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file)[1];
  return path.posix.dirname(file).split('/').slice(0, 3).join('/');
}

/** The start's code by library or folder, largest first: kilobytes, and the files of the app that bring most of it. */
function partsOf(modules) {
  const importers = new Map(modules.map(({ file, importer }) => [file, importer]));
  const bringerOf = (file, part) =>
    !file || (isOurs(file) && partOf(file) !== part) ? file : bringerOf(importers.get(file), part);

  const parts = new Map();
  for (const { file, size } of modules) {
    const name = partOf(file);
    if (!parts.has(name)) parts.set(name, { size: 0, brought: new Map() });
    const part = parts.get(name);
    part.size += size / 1024;
    const bringer = bringerOf(file, name);
    if (bringer) part.brought.set(bringer, (part.brought.get(bringer) ?? 0) + size);
  }
  return [...parts]
    .map(([name, { size, brought }]) => ({
      name,
      size,
      bringers: [...brought.keys()].sort((one, other) => brought.get(other) - brought.get(one)).slice(0, 3),
    }))
    .sort((one, other) => other.size - one.size);
}

const describePart = ({ name, size, bringers }) =>
  `${size.toFixed(0).padStart(6)} KB  ${name}${bringers.length > 0 ? `, for ${bringers.join(', ')}` : ''}`;

module.exports = { describePart, isTeamCode, partsOf, splitExport, startCodeFile };
