/**
 * Guards the loads of a store: a call during a load gets the running one, unless it asks for a new one with `anew`. A
 * load is told whether it is still the newest; one that was overtaken or dropped leaves the store alone.
 */
export function createLoadGuard<Answer = void>() {
  let running: Promise<Answer> | undefined;
  let newest = 0;

  return {
    run(load: (isNewest: () => boolean) => Promise<Answer>, anew = false): Promise<Answer> {
      if (running && !anew) return running;
      const number = ++newest;
      const isNewest = () => number === newest;
      running = load(isNewest).finally(() => {
        if (isNewest()) running = undefined;
      });
      return running;
    },
    drop() {
      newest += 1;
      running = undefined;
    },
  };
}
