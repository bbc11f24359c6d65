const TIMEOUT_MS = 3000;

/** Whether a backend says within three seconds that it is well. Never fails. */
export async function isBackendHealthy(baseUrl: string): Promise<boolean> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    return (await fetch(`${baseUrl}/health`, { signal: controller.signal })).ok;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}
