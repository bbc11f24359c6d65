import vm from 'node:vm';

import { groupByTargets, splitByScreen } from './split-by-screen';

/** An app of three screens by file name, each with its imports; a star marks an `import()`. */
const APP: Record<string, string[]> = {
  entry: ['router', '*home', '*deal', '*help'],
  router: [],
  home: ['card'],
  card: [],
  deal: ['card', 'sheet', '*help'],
  help: ['sheet'],
  sheet: ['sheetParts'],
  sheetParts: [],
};
const FILES = Object.keys(APP);
const idOf = (file: string) => FILES.indexOf(file.replace('*', ''));

const sources = new Map(
  FILES.map((file, id) => [id, { file, lazy: APP[file]!.map((name) => name.startsWith('*')) }]),
);

/** A script as the export writes it. Each module notes that it ran, and runs what it imports. */
function script(name: string, files: string[], requires: string[], runs = '') {
  const modules = files.map((file) => {
    const imports = APP[file]!.map((other, index) => (other.startsWith('*') ? '' : `r(d[${index}]);`)).join(
      '',
    );
    return `__d(function(r,d){${imports}ran.push('${file}')},${idOf(file)},${JSON.stringify(APP[file]!.map(idOf))});`;
  });
  return {
    type: 'js',
    filename: `js/${name}.js`,
    source: modules.join('\n') + runs,
    metadata: { isAsync: name === 'screen', requires, modulePaths: files, paths: {} },
  };
}

const EXPORT = [
  script('__runtime', [], []),
  script('__common-1', ['card', 'sheet', 'sheetParts'], ['js/__runtime.js']),
  script('entry-2', ['entry', 'router'], ['js/__common-1.js', 'js/__runtime.js'], '\n__r(0);'),
  ...['home', 'deal', 'help'].map((file) => script('screen', [file], ['js/__runtime.js'])),
];

/** A browser with the scripts of the start, whose loader fetches the others. */
function openApp(files: typeof EXPORT) {
  const modules = new Map<number, { factory: (require: unknown, ids: number[]) => void; ids: number[] }>();
  const ran: string[] = [];
  const loaded: string[] = [];
  const run = (id: number) => {
    const { factory, ids } = modules.get(id)!;
    factory(run, ids);
  };
  const page = vm.createContext({
    ran,
    setTimeout,
    queueMicrotask: (work: () => void) => work(),
    __r: run,
    __d: (factory: never, id: number, ids: number[]) => modules.set(id, { factory, ids }),
  });
  const load = async (path: string) => {
    loaded.push(path);
    vm.runInContext(files.find(({ filename }) => `/${filename}` === path)!.source, page);
  };
  for (const { metadata, source } of files) if (!metadata.isAsync) vm.runInContext(source, page);
  // The start's first code asks before the loader is there.
  setTimeout(() => (page.__loadBundleAsync = load), 10);
  const open = async (file: string) => {
    await page.__loadBundleAsync(idOf(file));
    run(idOf(file));
  };
  return { modules, ran, loaded, run, open };
}

test('starts with the first screen, and loads the others with what they need', async () => {
  const { artifacts, start } = splitByScreen(EXPORT, sources, (file: string) => file === 'home');
  const app = openApp(artifacts);

  expect(app.ran).toEqual(['router', 'entry']);
  expect([...app.modules.keys()].map((id) => FILES[id]).sort()).toEqual(['card', 'entry', 'home', 'router']);
  expect(start).toContainEqual({ file: 'card', importer: 'home', size: expect.any(Number) });
  app.run(idOf('home'));

  await app.open('help');
  expect(app.ran.slice(-3)).toEqual(['sheetParts', 'sheet', 'help']);
  expect(app.modules.has(idOf('deal'))).toBe(false);

  await app.open('deal');
  expect(app.ran.at(-1)).toBe('deal');
  expect(new Set(app.loaded).size).toBe(3);
});

test('what follows the start comes in one piece, on which other screens draw', async () => {
  const { artifacts } = splitByScreen(EXPORT, sources, (file: string) => file === 'home', {
    follows: 'deal',
  });
  const app = openApp(artifacts);

  await app.open('deal');
  expect(app.loaded).toHaveLength(1);
  await app.open('help');
  expect(app.ran.slice(-3)).toEqual(['sheetParts', 'sheet', 'help']);
});

test('what begins runs before the rest of the start has come, and once', () => {
  const isFirst = (file: string) => file === 'home';
  const { artifacts } = splitByScreen(EXPORT, sources, isFirst, { begins: 'card' });
  const atStart = (artifacts as typeof EXPORT).filter(({ metadata, source }) => !metadata.isAsync && source);
  const [first, ...rest] = atStart;
  expect(openApp([first!]).ran).toEqual(['card']);
  expect(rest.some(({ source }) => source.includes("push('card')"))).toBe(false);
  expect(openApp(artifacts).ran).toEqual(['card', 'router', 'entry']);
});

test('leaves an export with source maps, and one in a single script, as it is', () => {
  const mapped = [...EXPORT, { ...EXPORT[0]!, type: 'map' }];
  const single = [EXPORT[0]!];
  for (const files of [mapped, single])
    expect(splitByScreen(files, sources, () => true).artifacts).toBe(files);
});

/** Modules by name, each with its kilobytes and the letters of the targets that need it. A letter is a target. */
test.each<[string, Record<string, [number, string]>, string[]]>([
  [
    'a small group joins the one that it overlaps most',
    { sheets: [20, 'abc'], charts: [20, 'cde'], grip: [2, 'ab'], axis: [2, 'de'] },
    ['sheets grip', 'charts axis'],
  ],
  ['groups that no screen shares stay apart', { one: [2, 'ab'], two: [2, 'cd'] }, ['one', 'two']],
  ['a full piece takes no more', { sheets: [63, 'abc'], grip: [2, 'ab'] }, ['sheets', 'grip']],
  ['the tools of the team stay apart', { sheets: [20, 'abc'], tool: [2, 'ab'] }, ['sheets', 'tool']],
  ['a target is never defined for another screen', { a: [1, 'a'], grip: [1, 'ab'] }, ['a', 'grip']],
])('%s', (_, table, pieces) => {
  const targetsOf = new Map(
    Object.entries(table).map(([id, [kilobytes, targets]]) => [
      { id, factory: ' '.repeat(kilobytes * 1024) },
      new Set(targets),
    ]),
  );
  const isForTeam = ({ id }: { id: string }) => id === 'tool';
  const groups: { modules: { id: string }[] }[] = groupByTargets([...targetsOf.keys()], targetsOf, isForTeam);
  expect(groups.map(({ modules }) => modules.map(({ id }) => id).join(' '))).toEqual(pieces);
});
