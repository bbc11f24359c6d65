import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** Today, renewed at each midnight of UTC and whenever the app comes back. */
export function useSavingsDate(): Date {
  const [today, setToday] = useState(() => new Date());

  useEffect(() => {
    const renew = () => setToday(new Date());
    const midnight = Date.UTC(today.getUTCFullYear(), today.getUTCMonth(), today.getUTCDate() + 1);
    const timer = setTimeout(renew, Math.max(0, midnight - Date.now()));
    const appState = AppState.addEventListener('change', (state) => state === 'active' && renew());
    return () => {
      clearTimeout(timer);
      appState.remove();
    };
  }, [today]);

  return today;
}
