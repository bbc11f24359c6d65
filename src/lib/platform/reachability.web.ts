import type { Reachability } from './reachability';

const read = (): Reachability => ({
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
});

export const fetchReachability = async () => read();
export const refreshReachability = async () => read();

export function subscribeReachability(listener: (state: Reachability) => void): () => void {
  const tell = () => listener(read());
  for (const change of ['online', 'offline']) window.addEventListener(change, tell);
  return () => {
    for (const change of ['online', 'offline']) window.removeEventListener(change, tell);
  };
}
