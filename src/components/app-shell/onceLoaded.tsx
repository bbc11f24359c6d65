import { type ComponentType, useEffect, useState } from 'react';

import { SuspenseFallback } from './SuspenseFallback';

/**
 * A screen that is drawn as soon as its code is there. Suspended instead, it would be held back by React until 300 ms
 * after it was opened, however soon the code came. The promise must not fail.
 */
export function onceLoaded(code: Promise<{ default: ComponentType }>): ComponentType {
  const arrived: { Screen?: ComponentType } = {};
  const arrival = code.then((route) => (arrived.Screen = route.default));
  return function OnceLoaded(props) {
    const [Screen, setScreen] = useState(() => arrived.Screen);
    useEffect(() => void arrival.then((loaded) => setScreen(() => loaded)), []);
    return Screen ? <Screen {...props} /> : <SuspenseFallback />;
  };
}
