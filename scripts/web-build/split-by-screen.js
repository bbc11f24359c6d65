/**
 * Metro's web export puts every module that two screens share into one script, which loads at the start: in an app
 * of many screens that is nearly all of it. Here the modules are divided anew. All that the first screens need is
 * there from the start, so that they wait for no further request. Any other screen, or part of one behind an
 * `import()`, brings what only it needs, and what it shares with others comes once.
 */
const { createHash } = require('node:crypto');
const vm = require('node:vm');

/** Smaller pieces join others: a request costs more than some code that a screen could do without. */
const SMALLEST_PIECE = 16 * 1024;
/** No piece grows beyond this by those that join it. */
const LARGEST_JOINED_PIECE = 64 * 1024;

/** The start is sent in scripts of about this size, for a browser compiles each on one core, and several at once. */
const START_SCRIPT_SIZE = 520 * 1024;
/** As a script's first line, has the browser compile all of it while it arrives, beside the main thread. */
const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad';

/**
 * Runs in the browser, before the app sets its script loader. The modules of a target are defined together, once
 * all of its pieces have come: one that ran without those it needs would be broken for good.
 */
function loadPieces(folder, pieces, piecesOf) {
  const waiting = {};
  globalThis.__piece = (name, define) => (waiting[name] = define);
  let setLoader;
  const loader = new Promise((resolve) => (setLoader = resolve));
  const open = (target) => {
    const needed = piecesOf[target].map((index) => pieces[index]);
    // A screen asks in the middle of the move to it, and each request takes time: the move is finished first.
    return new Promise((resolve) => setTimeout(resolve))
      .then(() => loader)
      .then((load) => Promise.all(needed.map((name) => load(`${folder}${name}.js`))))
      .then(() => {
        for (const name of needed) {
          if (waiting[name]) waiting[name]();
          delete waiting[name];
        }
      });
  };
  // The first code to run can ask before that: for the texts of the shopper's language, say.
  Object.defineProperty(globalThis, '__loadBundleAsync', { set: setLoader, get: () => open });
}

/** What a script defines, and the modules that it then runs. */
function readScript({ source }) {
  const modules = [];
  const runs = [];
  const define = (factory, id, { paths, ...imported }) =>
    modules.push({ id, factory: `${factory}`, imported: Object.values(imported) });
  vm.runInNewContext(source, { __d: define, __r: (id) => runs.push(id) });
  return { modules, runs };
}

/** One letter beyond Latin has a browser keep the whole script in twice the memory, and read it more slowly. */
const inAscii = (source) =>
  source.replace(/[^\0-\x7f]/g, (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`);

const sizeOf = (modules) => modules.reduce((size, { factory }) => size + factory.length, 0);

/** A target stays with what it needs, for it runs as soon as it is defined and asked for. */
const holdsTarget = ({ targets, modules }) => modules.some(({ id }) => targets.has(id));

/** The code that screens would load in vain if the two were one piece, summed over those screens. */
function wasteOf(one, other) {
  const strangers = (own, foreign) =>
    [...foreign.targets].filter((target) => !own.targets.has(target)).length;
  if (holdsTarget(one) && strangers(one, other) > 0) return Infinity;
  return one.size * strangers(one, other) + other.size * strangers(other, one);
}

/** The piece that a small group overlaps most, of those that have room for it and are worth the saved requests. */
function findHost(group, pieces) {
  let best = { waste: Infinity };
  for (const piece of pieces) {
    if (piece.size + group.size > LARGEST_JOINED_PIECE || piece.isForTeam !== group.isForTeam) continue;
    const savedRequests = [...group.targets].filter((target) => piece.targets.has(target)).length;
    const waste = wasteOf(piece, group) / savedRequests;
    if (waste < Math.min(best.waste, SMALLEST_PIECE)) best = { piece, waste };
  }
  return best.piece;
}

/**
 * The modules in groups that the same targets need; small groups join the one that they overlap most. What only
 * the team needs never joins what shoppers load.
 */
function groupByTargets(modules, targetsOf, isForTeam) {
  const byTargets = new Map();
  for (const module of modules) {
    const targets = targetsOf.get(module);
    const key = [...targets].join();
    if (!byTargets.has(key)) byTargets.set(key, { targets, modules: [] });
    byTargets.get(key).modules.push(module);
  }
  const groups = [...byTargets.values()].map((group) => ({
    ...group,
    size: sizeOf(group.modules),
    isForTeam: group.modules.some(isForTeam),
  }));
  const staysAlone = (group) => group.size >= SMALLEST_PIECE || holdsTarget(group);
  const pieces = groups.filter(staysAlone);
  const small = groups.filter((group) => !staysAlone(group));
  for (const group of small.sort((one, other) => other.targets.size - one.targets.size)) {
    const host = findHost(group, pieces);
    if (!host) {
      pieces.push(group);
      continue;
    }
    host.modules.push(...group.modules);
    host.size += group.size;
    host.targets = new Set([...host.targets, ...group.targets]);
  }
  return pieces;
}

/** The modules in their order, as parts of about equal size. */
function divide(modules, partSize) {
  const total = sizeOf(modules);
  const parts = Array.from({ length: Math.ceil(total / partSize) }, () => []);
  let size = 0;
  for (const module of modules) {
    parts[Math.floor((size / total) * parts.length)].push(module);
    size += module.factory.length;
  }
  return parts;
}

/** The modules that the scripts define, and ways through their imports. */
function readGraph(scripts, sources) {
  const byId = new Map(scripts.flatMap(({ modules }) => modules).map((module) => [module.id, module]));
  const importsOf = ({ id, imported }, isLazy) =>
    imported.filter((other, index) => byId.has(other) && sources.get(id).lazy[index] === isLazy);
  return {
    importsOf,
    /** All that `import()` loads, by number. */
    targets: new Set([...byId.values()].flatMap((module) => importsOf(module, true))),
    /** The modules that run with those of these numbers, each with the one that brought it in. */
    withNeeded(ids) {
      const found = new Map(ids.map((id) => [byId.get(id), undefined]));
      for (const module of found.keys()) {
        for (const id of importsOf(module, false)) {
          if (!found.has(byId.get(id))) found.set(byId.get(id), module);
        }
      }
      return found;
    },
  };
}

/**
 * Takes the files of an export, and of each module by its number the source file and which of its imports are
 * made by `import()`. Gives the new files, and what there is at the start. An export with source maps stays as it
 * is, for they tell where its code was. All that the file `begins` needs comes first, and runs while the rest of the
 * start is still on its way; all that the file `follows` needs is one piece.
 */
function splitByScreen(
  artifacts,
  sources,
  isFirstScreen,
  { isTeamCode = (_file) => false, begins = '', follows = '' } = {},
) {
  const scripts = artifacts.filter(({ type }) => type === 'js');
  const common = scripts.find(({ filename }) => filename.includes('/__common-'));
  if (!common || artifacts.some(({ type }) => type === 'map')) return { artifacts };
  const entry = scripts.find(({ metadata }) => metadata.requires.includes(common.filename));
  const runtime = scripts.find(({ metadata }) => metadata.requires.length === 0);

  const entryCode = readScript(entry);
  const others = scripts.filter((script) => script !== runtime && script !== entry).map(readScript);
  const { importsOf, targets, withNeeded } = readGraph([entryCode, ...others], sources);
  const firstScreens = [...targets].filter((id) => isFirstScreen(sources.get(id).file));
  const atStart = withNeeded([...entryCode.modules.map(({ id }) => id), ...firstScreens]);
  const startIds = new Set([...atStart.keys()].map(({ id }) => id));

  const targetsOf = new Map();
  for (const target of targets) {
    if (startIds.has(target)) continue;
    for (const module of withNeeded([target]).keys()) {
      if (!atStart.has(module)) targetsOf.set(module, (targetsOf.get(module) ?? new Set()).add(target));
    }
  }

  const codeOf = (module) => {
    const later = importsOf(module, true).filter((id) => !startIds.has(id));
    const paths = Object.fromEntries(later.map((id) => [id, id]));
    const imported = later.length > 0 ? { ...module.imported, paths } : module.imported;
    return `__d(${module.factory},${module.id},${JSON.stringify(imported)});`;
  };
  const folder = common.filename.replace(/[^/]+$/, '');
  const names = [];
  const piecesOf = {};
  const fileOf = (module) => module && sources.get(module.id).file;
  const isForTeam = (module) => isTeamCode(fileOf(module));
  const follower = [...targets].find((id) => sources.get(id).file === follows);
  const following = [...targetsOf.keys()].filter((module) => targetsOf.get(module).has(follower));
  const remaining = [...targetsOf.keys()].filter((module) => !targetsOf.get(module).has(follower));
  const grouped = groupByTargets(remaining, targetsOf, isForTeam);
  if (following.length > 0) {
    const neededBy = following.flatMap((module) => [...targetsOf.get(module)]);
    grouped.push({ modules: following, targets: new Set(neededBy), runsAtOnce: true });
  }
  const pieces = grouped.map(({ modules, targets: neededBy, runsAtOnce }, index) => {
    const code = modules.map(codeOf).join('\n');
    const name = hashOf(code);
    names.push(name);
    for (const target of neededBy) (piecesOf[target] ??= []).push(index);
    return {
      ...common,
      filename: `${folder}piece-${name}.js`,
      source: `${runsAtOnce ? `${COMPILE_AT_ONCE}\n` : ''}__piece("${name}",(()=>{${code}}));`,
      metadata: { ...common.metadata, isAsync: true, modulePaths: [], paths: {} },
    };
  });

  const startScript = (like, name, lines, requires) => {
    const source = inAscii([COMPILE_AT_ONCE, ...lines].join('\n'));
    const filename = `${folder}${name}-${hashOf(source)}.js`;
    return { ...like, source, filename, metadata: { ...like.metadata, requires } };
  };
  const loader = `(${loadPieces})(${[`/${folder}piece-`, names, piecesOf].map((value) => JSON.stringify(value))});`;
  // Files of one folder are much alike, and pack better side by side.
  const byFile = [...atStart.keys()].sort((one, other) => (fileOf(one) < fileOf(other) ? -1 : 1));
  // Not within the script: for each stack trace that reaches up to it, the browser would read the whole script anew.
  const runAll = (ids) => `queueMicrotask(()=>{${ids.map((id) => `__r(${id});`).join('')}});`;
  const beginner = [...startIds].find((id) => sources.get(id).file === begins);
  const firstRuns = beginner === undefined ? [] : [...entryCode.runs.slice(0, -1), beginner];
  const early = withNeeded(firstRuns);
  const linesOf = (modules, runs) => {
    const parts = divide(modules, START_SCRIPT_SIZE).map((part) => part.map(codeOf));
    parts.at(-1)?.push(runAll(runs));
    return parts;
  };
  const scriptLines = [
    ...linesOf(
      byFile.filter((module) => early.has(module)),
      firstRuns,
    ),
    ...linesOf(
      byFile.filter((module) => !early.has(module)),
      entryCode.runs,
    ),
  ];
  scriptLines[0].unshift(loader);
  const entryLines = scriptLines.pop();
  const commons = scriptLines.map((lines) => startScript(common, '__common', lines, [runtime.filename]));
  const newEntry = startScript(
    entry,
    'entry',
    entryLines,
    [...commons, runtime].map(({ filename }) => filename),
  );

  return {
    artifacts: [...artifacts.filter(({ type }) => type !== 'js'), runtime, ...commons, newEntry, ...pieces],
    start: [...atStart].map(([module, importer]) => ({
      file: fileOf(module),
      size: sizeOf([module]),
      importer: fileOf(importer),
    })),
  };
}

/** Names tell contents apart, as browsers keep a script for ever. The start lists them all, so they are short. */
const hashOf = (source) => createHash('md5').update(source).digest('hex').slice(0, 12);

module.exports = { groupByTargets, splitByScreen };
