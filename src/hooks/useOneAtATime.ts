import { useRef, useState } from 'react';

/**
 * For actions that take a while: `run` ignores a second press, even within the same frame, and hands a failure to
 * `onFailure`. It gives what the action gave, and nothing where that failed or did not run.
 */
export function useOneAtATime() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run<Result>(
    action: () => Promise<Result>,
    onFailure: (failure: unknown) => void,
  ): Promise<Result | undefined> {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setIsBusy(true);
    return action()
      .catch((failure) => void onFailure(failure))
      .finally(() => {
        isRunning.current = false;
        setIsBusy(false);
      });
  }

  return { isBusy, run };
}
