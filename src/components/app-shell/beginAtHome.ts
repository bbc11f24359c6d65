import { beginAt } from '@/lib/platform/launch-link';

import { startsAtHome } from './startsAtHome';

// Importing this makes the home tab the first route of a launch that asks for nothing else.
if (startsAtHome()) beginAt('/home');
