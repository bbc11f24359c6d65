// A browser runs this before the code of the screens has come (metro.config.js), and nothing here may need that code.
import '@/lib/platform/addressBar';
import '@/components/app-shell/beginAtHome';
// The requests of the start are sent while that code loads.
import '@/components/app-shell/prepareApp';

import { startsAtHome } from '@/components/app-shell/startsAtHome';

/** Metro's own: fetches the code that an `import()` of this would run. */
declare function __prefetchImport(path: string): void;

// Once the start's scripts have come, the line is free until its questions are answered.
if (startsAtHome())
  addEventListener('DOMContentLoaded', () => __prefetchImport('@/components/home/feed/HomeFeed'));
