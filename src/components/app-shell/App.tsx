import 'expo-router/build/fast-refresh';

import { ExpoRoot } from 'expo-router';
import { ctx as routeFiles } from 'expo-router/_ctx';

import { tellNewStart } from '@/lib/newStart';
import { retryableLazy } from '@/lib/retryableLazy';

import { onceLoaded } from './onceLoaded';

/** The router asks for a route's code only once, so a request that is lost gives a screen that asks again. */
function loadRoute(file: string) {
  const route = routeFiles(file);
  // Code that is there already comes beside its promise, and is drawn without a wait.
  if (!((route._result ?? route) instanceof Promise)) return route;
  const code = route.catch((failure: unknown) => ({
    default: retryableLazy(() => routeFiles(file), failure),
  }));
  // Of a layout the router reads more than its component.
  return file.includes('_layout') ? code : { default: onceLoaded(code) };
}

const routes = Object.assign(loadRoute, {
  keys: () => routeFiles.keys(),
  resolve: (file: string) => routeFiles.resolve(file),
  id: 'routes',
});

export function App({ rootTag }: { rootTag?: unknown }) {
  // Before anything of this start asks for what the last one has left.
  tellNewStart(rootTag);
  // The start's questions are answered while the router reads its routes. Not on import: a widget's task starts no app.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  require('./prepareApp');
  return <ExpoRoot context={routes} />;
}
