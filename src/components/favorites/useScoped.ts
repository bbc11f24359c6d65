import { useState } from 'react';

/** One value for each scope. With a new scope the former value is never given again, not even for one draw. */
export function useScoped<Value>(scope: string | undefined, create: () => Value): Value {
  const [held, setHeld] = useState(() => ({ scope, value: create() }));
  if (held.scope !== scope) setHeld({ scope, value: create() });
  return held.value;
}
