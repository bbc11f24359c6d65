import { buildWeb } from './web-build.mjs';

process.exit(buildWeb({ quiet: true }) ? 0 : 1);
