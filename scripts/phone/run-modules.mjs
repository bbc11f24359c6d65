import { here } from './engine.mjs';

/** The modules that the bundle has run: their size, and which of them asked first. */
export const runModules = [];

const running = [];
function noting(define) {
  return (factory, file, ...rest) =>
    define(
      (...args) => {
        runModules.push({ file, importer: running.at(-1), size: String(factory).length });
        running.push(file);
        factory(...args);
        running.pop();
      },
      file,
      ...rest,
    );
}

/** Has to come before the bundle, which defines each of its modules by this function of its own. */
export function noteModules() {
  let define;
  Object.defineProperty(here, '__d', { get: () => define, set: (own) => (define = noting(own)) });
}
