import { completesWithin } from '@/lib/completesWithin';

import { afterInteractions } from './afterInteractions';

/** On a slow line a picture takes most of a second. */
const LONGEST_WAIT_MS = 1000;

let loading: Promise<unknown> = Promise.resolve();

async function load(address: string | undefined): Promise<void> {
  if (!address) return;
  const picture = new Image();
  picture.fetchPriority = 'high';
  picture.src = address;
  await picture.decode();
}

/** Loads the largest picture of the first screen while the start's code is still on its way. */
export function loadEarlyPicture(address: Promise<string | undefined>): void {
  // The component that draws the picture reports its failure.
  loading = address.then(load).catch(() => {});
}

/**
 * Completes once the early picture has loaded, or takes too long. Code that takes long to run waits for it: the picture,
 * which is seen first, would be drawn only after that.
 */
export async function afterEarlyPicture(): Promise<void> {
  if (await completesWithin(loading, LONGEST_WAIT_MS))
    await new Promise<void>((done) => void afterInteractions(done));
}
