import { type ComponentType, lazy } from 'react';

const renewals = new Set<() => void>();

/**
 * As `React.lazy`, which remembers a failure for ever; this one only until `forgetFailedLoads`. With
 * `firstFailure`, the first try has been made already.
 */
export function retryableLazy<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  firstFailure?: unknown,
): ComponentType<Props> {
  const attempt = (start: typeof load) =>
    lazy(() =>
      start().catch((failure: unknown) => {
        renewals.add(() => (Loaded = attempt(load)));
        throw failure;
      }),
    );
  let Loaded: ComponentType<Props> = attempt(firstFailure ? () => Promise.reject(firstFailure) : load);
  return function Retryable(props) {
    'use no memo';
    return <Loaded {...props} />;
  };
}

/**
 * Whatever has failed to load is asked for again when it is next drawn. To be called by the error boundary that has
 * caught the failure.
 */
export function forgetFailedLoads(): void {
  for (const renew of renewals) renew();
  renewals.clear();
}
