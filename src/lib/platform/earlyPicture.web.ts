import { completesWithin } from '@/lib/completesWithin';

import { afterInteractions } from './afterInteractions';

const LONGEST_WAIT_MS = 300;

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
  // Who draws the picture tells of its failure.
  loading = address.then(load).catch(() => {});
}

/** For code that is yet to be fetched: on a slow line it would take its share from the picture, which is seen first. */
export async function afterEarlyPicture(): Promise<void> {
  if (await completesWithin(loading, LONGEST_WAIT_MS))
    await new Promise<void>((done) => void afterInteractions(done));
}
