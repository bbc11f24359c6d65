import { TransferGuard } from './TransferGuard';

const TIMEOUT_MS = 3000;

/** Whether a backend says within three seconds that it is well. Never fails. */
export async function isBackendHealthy(baseUrl: string): Promise<boolean> {
  const guard = new TransferGuard(TIMEOUT_MS);
  try {
    return (await fetch(`${baseUrl}/health`, { signal: guard.signal })).ok;
  } catch {
    return false;
  } finally {
    guard.release();
  }
}
