import { useEffect, useState, type ComponentType } from 'react';

import { logger } from '@/lib/logger';
import { afterFirstDraw, afterFirstScreen, fillFirstScreen } from '@/lib/navigation/afterFirstScreen';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

export interface PlaceholderProps {
  /** Given once the code has failed to load twice. Call it to try again at once. */
  onRetry?: () => void;
}

/**
 * A component whose code loads and which mounts once the first screen stands: what nobody sees yet must not delay what
 * everybody waits for. Code that does not come is asked for again, after ever longer pauses. A placeholder keeps its
 * place meanwhile, and does not show again once the code is there. A component with a placeholder can be seen missing,
 * so it loads before all others.
 */
export function later<Props extends object = object>(
  load: () => Promise<ComponentType<Props>>,
  Placeholder?: ComponentType<NoInfer<Props> & PlaceholderProps>,
): ComponentType<Props> {
  const arrived: { Component?: ComponentType<Props> } = {};
  return function Later(props) {
    const [Component, setComponent] = useState(() => Placeholder && arrived.Component);
    const [onRetry, setOnRetry] = useState<() => void>();
    useEffect(() => {
      let isMounted = true;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const mount = (pause: number) =>
        load().then(
          (loaded) => {
            arrived.Component = loaded;
            if (isMounted) setComponent(() => loaded);
          },
          (error) => {
            if (pause === FIRST_PAUSE_MS) logger.error('A part of the app did not load:', error);
            else if (Placeholder) setOnRetry(() => retry);
            clearTimeout(timer);
            if (isMounted) timer = setTimeout(() => mount(Math.min(2 * pause, LONGEST_PAUSE_MS)), pause);
          },
        );
      const begin = () => mount(FIRST_PAUSE_MS);
      const retry = () => {
        clearTimeout(timer);
        setOnRetry(undefined);
        void begin();
      };
      if (!Placeholder) void afterFirstScreen().then(begin);
      else if (!arrived.Component) void fillFirstScreen(afterFirstDraw().then(begin));
      else void begin();
      return () => {
        isMounted = false;
        clearTimeout(timer);
      };
    }, []);
    if (Component) return <Component {...props} />;
    return Placeholder ? <Placeholder {...props} onRetry={onRetry} /> : null;
  };
}
