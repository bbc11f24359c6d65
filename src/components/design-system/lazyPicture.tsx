import { type ComponentType, lazy, Suspense } from 'react';

/** An ornament whose code loads when it is first drawn. Nobody waits for it, and without it things go on. */
export function lazyPicture<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): ComponentType<Props> {
  const Picture: ComponentType<Props> = lazy(async () => ({ default: await load().catch(() => () => null) }));
  return function LazyPicture(props) {
    return (
      <Suspense>
        <Picture {...props} />
      </Suspense>
    );
  };
}
