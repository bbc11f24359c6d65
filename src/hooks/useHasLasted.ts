import { useEffect, useState } from 'react';

/** Whether a state has held for so long without a break. False again as soon as it ends. */
export function useHasLasted(holds: boolean, durationMs: number): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  if (hasLasted && !holds) setHasLasted(false);

  useEffect(() => {
    if (!holds) return;
    const timer = setTimeout(() => setHasLasted(true), durationMs);
    return () => clearTimeout(timer);
  }, [holds, durationMs]);

  return hasLasted;
}
