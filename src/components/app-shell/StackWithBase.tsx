import { Stack } from 'expo-router';
import { cloneElement, type ComponentProps } from 'react';

type StackProps = ComponentProps<typeof Stack>;
type RouterOverride = NonNullable<StackProps['UNSTABLE_router']>;

const OPENING = ['PUSH', 'NAVIGATE', 'REPLACE'];

/** Turns a move that would open the base screen a second time into a return to it. */
function returningTo(base: string, routersOwn: RouterOverride): RouterOverride {
  return (original) => {
    const router = { ...original, ...routersOwn(original) };
    return {
      ...router,
      getStateForAction(state, action, options) {
        const { type, payload } = action as { type: string; payload?: { name?: string } };
        // Only a push leaves the top screen standing beside one of its own name.
        const staying = type === 'PUSH' ? state.routes : state.routes.slice(0, -1);
        const isSecond =
          OPENING.includes(type) && payload?.name === base && staying.some(({ name }) => name === base);
        return router.getStateForAction(state, isSecond ? { ...action, type: 'POP_TO' } : action, options);
      },
    };
  };
}

/**
 * A stack that holds its base screen once, however a link or a button asks for it. The router would lay a second one
 * on top, and both would live on with all their lists: nobody goes back from a screen that looks like the start.
 */
export function StackWithBase({ base, ...props }: StackProps & { base: string }) {
  'use no memo';
  // `Stack` overrules a router that it is given, so ours is put on the navigator that it draws.
  const navigator = Stack(props);
  return cloneElement(navigator, { UNSTABLE_router: returningTo(base, navigator.props.UNSTABLE_router) });
}
