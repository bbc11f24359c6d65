/**
 * The English texts are part of every start, and few of them are the first screen's. In the web export a namespace
 * stays in the start where its code names it, or one above or below it. The others join the catalog with the first
 * piece that is loaded, before any of that piece's code runs.
 */
const vm = require('node:vm');

const CATALOG = 'src/lib/locale/messages/en/index.ts';
const TEXT_FILE = /^src\/lib\/locale\/messages\/en\/.+\.json$/;
const DOTTED_TEXT = /(?<=["'`])[A-Za-z][\w-]*(\.[\w-]+)*/g;

/** Runs in the browser. The catalog stays the same object, for the translator holds on to it. */
function addTexts(catalog, namespaces) {
  for (const namespace in namespaces) {
    const steps = namespace.split('.');
    const name = steps.pop();
    steps.reduce((group, step) => group[step] || (group[step] = {}), catalog)[name] = namespaces[namespace];
  }
}

function readNamespaces({ factory }) {
  const module = {};
  vm.runInNewContext(`(${factory})`)(null, null, null, null, module);
  return Object.entries(module.exports);
}

/** Takes those texts out of the start's modules, and gives the code that brings them back; none without a catalog. */
function takeLaterTexts(startModules, fileOf) {
  const catalog = startModules.find((module) => fileOf(module) === CATALOG);
  if (!catalog) return undefined;
  const ownCode = startModules.filter((module) => /^(src|packages)\/.+\.tsx?$/.test(fileOf(module)));
  const named = [...new Set(ownCode.flatMap(({ factory }) => factory.match(DOTTED_TEXT) ?? []))];
  const isNamed = ([namespace]) =>
    named.some((text) => `${text}.`.startsWith(`${namespace}.`) || namespace.startsWith(`${text}.`));

  const later = [];
  for (const module of startModules.filter((candidate) => TEXT_FILE.test(fileOf(candidate)))) {
    const namespaces = readNamespaces(module);
    later.push(...namespaces.filter((namespace) => !isNamed(namespace)));
    const kept = Object.fromEntries(namespaces.filter(isNamed));
    module.factory = `function(g,r,i,a,m){m.exports=${JSON.stringify(kept)}}`;
  }
  return `(${addTexts})(__r(${catalog.id}).default,${JSON.stringify(Object.fromEntries(later))});`;
}

module.exports = { takeLaterTexts };
