import { environment } from './environment';

/**
 * The first of `keys` that the build has set; an empty text counts as unset. Fails when none is set and no
 * default is given. Each key must be listed in `public-env-keys.json`, or it never reaches the app.
 */
export function getEnv(keys: readonly string[], defaultValue?: string): string {
  for (const key of keys) {
    const value = environment[key];
    if (value) return value;
  }
  if (defaultValue !== undefined) return defaultValue;
  throw new Error(`Missing environment variable. Tried keys: ${keys.join(', ')}`);
}
